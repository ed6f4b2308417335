/*
 * Shows the player's character on a 3D stage and keeps it in step with the equipment, the weapon,
 * the look and the current pet. Changes to the character set a flag, and the late update dresses
 * it once, however many came in that frame; a change of pet is handled at once. Show makes the
 * satellite and Hide disposes it, so the two have to be called in turn, with Init before them. The
 * pet's effect handlers live exactly as long as its container.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The player's character as it is dressed and armed, with its companions. Dragging turns it.</summary>
public sealed class PlayerCharacter3dController : ControllerBase
{
    [Authored] private RenderTextureImage _renderTextureImage;

    private GameManager _manager = null!;
    private UI3DSceneController _scene = null!;
    private HeroRotation? _rotation;
    private CharacterContainer? _pet;
    private PetStatFxHandler[] _petEffects = [];
    private PetSatelliteController? _satellite;
    /// <summary>
    /// Set by the events and cleared by UpdateCharacter or Hide.
    /// </summary>
    private bool _isStale;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _scene = UI3DSceneBase.Create<UI3DSceneController>(manager, "gear/Stage", _renderTextureImage);
        _rotation = Owner.Get<HeroRotation>();
    }

    public void Dispose()
    {
        ReleasePet();
        _rotation?.Root = null;
        _scene.Dispose();
    }

    public void Show()
    {
        var player = _manager.RunningPlayer;
        _scene.Show();
        _satellite = new PetSatelliteController(_manager, previewUi3d: true);
        _satellite.SetSatellitePlacer(_scene.SatellitePlacer.Transform);
        // The event's argument isn't needed, because dressing reads the whole state anew.
        ListenWhileShown(player.Character.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        ListenWhileShown(player.Character.Weapon, nameof(CharacterWeaponModel.Changed), MarkStale);
        ListenWhileShown(player.Character.Customization, nameof(CustomizationModel.OnChange), MarkStale);
        ListenWhileShown(player.Pets.Pets, nameof(PetsModel.CurrentPetChanged), UpdatePet);
        // Events report later changes only, so the present character and pet are fetched here.
        UpdateCharacter();
        UpdatePet();
    }

    public void Hide()
    {
        // Drops a change that hasn't been drawn yet; the next Show dresses the character anyway.
        _isStale = false;
        _satellite?.Dispose();
        _satellite = null;
        _scene.Disarm();
        ReleasePet();
        _scene.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            UpdateCharacter();
    }

    private void MarkStale() => _isStale = true;

    /// <summary>The body follows that of the character in the scene.</summary>
    private void UpdateCharacter()
    {
        // Cleared before the check, so that without a running battle the late update doesn't try
        // again in every frame.
        _isStale = false;
        if (_manager.BattleController is not { IsPlaying: true, PlayerCharacter: var inScene })
            return;

        // The list is brought up to date before it is read on the next line; otherwise the copy
        // could wear the parts from before the change.
        inScene.ModelView.UpdateBodypartList();
        _scene.Dress(inScene.Model.Customization, inScene.ModelView.Bodyparts, inScene.Model.Weapon.Description);
        _rotation?.Root = _scene.UiCharacterContainer?.Transform;
    }

    private void UpdatePet()
    {
        // Comes before the check, so the old pet also goes when the player no longer has a current
        // one.
        ReleasePet();
        var world = _manager.RunningWorld;
        if (world.Player.Pets.Pets.CurrentPet is not { SkinDescription: var skin } pet)
            return;

        _pet = _scene.CreatePreviewPetCharacter(skin.GetAvatarView(), pet.CharacterModel.Customization.IsShiny, skin.UIPetSlotInventoryScale);
        // The handlers play their effects at the container, so without one there are none to make.
        if (_pet is not null)
            _petEffects = [PetStatFxHandler.ForPower(pet, _pet, world), PetStatFxHandler.ForResistance(_pet, world)];
    }

    private void ReleasePet()
    {
        // The handlers stop listening before their container is removed, so no change of gear can
        // reach a pet that is gone. Both fields are then emptied, which lets Dispose follow Hide
        // without releasing twice.
        foreach (var handler in _petEffects)
            handler.Dispose();
        UI3DSceneController.Remove(_pet);
        (_pet, _petEffects) = (null, []);
    }
}
