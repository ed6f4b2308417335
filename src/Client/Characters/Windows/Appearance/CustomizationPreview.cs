/*
 * Shows the edited look on a 3D stage in front of a blurred backdrop, with a pet and a satellite
 * beside it. Show has to come before Dress, which does nothing while the stage is inactive or no
 * battle supplies the player's character. Dress starts from the body parts of that character, lays
 * the demo gear over them and rebuilds the companions when the demo is a different one. Hide
 * releases the companions and keeps both scenes for the next Show; Dispose ends the scenes
 * themselves.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The character in the look that is being edited, with its own gear and companions or with some to try on.</summary>
public sealed class CustomizationPreview : ControllerBase
{
    /// <summary>Texels; enough to keep the eye on the character.</summary>
    private const float BackgroundBlur = 3f;

    /// <summary>
    /// Reused by successive calls of Dress: filled from the look first, then altered by the demo
    /// armour.
    /// </summary>
    private readonly List<CustomizationPartDescription> _activeParts = [];

    [Authored] private RenderTextureImage _renderTextureImage;
    [Authored] private RenderTextureImage _renderBackgroundTextureImage;
    [Authored] private BlurImage _backgroundBlur;

    private GameManager _manager = null!;
    private UI3DSceneGeneralController? _background;
    private UI3DSceneController _scene = null!;
    private HeroRotation? _rotation;
    /// <summary>
    /// The demo that the present companions were made for, which Dress compares with the new one.
    /// </summary>
    private DemoEquipDescription? _demo;
    private CharacterContainer? _pet;
    private SatelliteController? _demoSatellite;
    private PetSatelliteController? _ownSatellite;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _scene = UI3DSceneBase.Create<UI3DSceneController>(manager, "appearance/Stage", _renderTextureImage);
        _rotation = Owner.Get<HeroRotation>();
    }

    public void Dispose()
    {
        _background?.Dispose();
        _rotation?.Root = null;
        _scene.Dispose();
    }

    public void Show(bool withOwnSatellite)
    {
        // The backdrop is made at the first Show and kept afterwards, so a preview that is never
        // opened doesn't pay for it.
        _background ??= UI3DSceneBase.Create<UI3DSceneGeneralController>(_manager, "appearance/Backdrop", _renderBackgroundTextureImage);
        _background.Show();
        _backgroundBlur.SetBlurStrength(BackgroundBlur);
        _scene.Show();
        // Null also resets the remembered demo, so the first Dress with a demo sees a difference
        // and brings in its companions.
        ShowCompanions(null);
        _ownSatellite = withOwnSatellite ? new PetSatelliteController(_manager, previewUi3d: true) : null;
        _ownSatellite?.SetSatellitePlacer(_scene.SatellitePlacer.Transform);
    }

    public void Hide()
    {
        _ownSatellite?.Dispose();
        _ownSatellite = null;
        ReleaseCompanions();
        _scene.Disarm();
        _scene.Hide();
        _background?.Hide();
    }

    /// <param name="demo">Null for the player's own things.</param>
    public void Dress(CustomizationModel look, DemoEquipDescription? demo)
    {
        // The character in the battle supplies the body parts and the weapon below, so there is
        // nothing to dress without it.
        if (!_scene.Owner.ActiveSelf || _manager.BattleController is not { PlayerCharacter: var inScene })
            return;

        inScene.ModelView.CalculateBodypartList(look, _activeParts);
        // Takes from each armour item the part that fits the gender of the look. An item without a
        // fitting part gives null, which OfType drops in the loop.
        var demoParts = (demo?.Armor ?? []).Select(item => item.Bodyparts.Find(part => part.CheckBodypart(look.Gender)));
        foreach (var part in demoParts.OfType<CustomizationPartDescription>())
        {
            // A position holds one part, so what is there makes way for the demo's part before
            // that is added.
            _activeParts.RemoveAll(other => other.Position == part.Position);
            _activeParts.Add(part);
        }

        // A demo without a weapon leaves the character's own in its hands.
        _scene.Dress(look, _activeParts, demo?.Weapon?.WeaponDescription ?? inScene.Model.Weapon.Description);
        _rotation?.Root = _scene.UiCharacterContainer?.Transform;
        // A change of colour or face comes with the same demo and so leaves the pet and the
        // satellite standing.
        if (demo != _demo)
            ShowCompanions(demo);
    }

    private void ShowCompanions(DemoEquipDescription? demo)
    {
        ReleaseCompanions();
        _demo = demo;
        // A demo without a pet falls through to the player's current pet; with neither, no pet is
        // shown.
        if (demo?.PetPreset is { } preset)
            _pet = _scene.CreatePreviewPetCharacter(preset.PetSkin.GetAvatarView(), preset.Shiny > 0, scale: 1);
        else if (_manager.RunningPlayer.Pets.Pets.CurrentPet is { SkinDescription: var skin } pet)
            _pet = _scene.CreatePreviewPetCharacter(skin.GetAvatarView(), pet.CharacterModel.Customization.IsShiny, skin.UIPetSlotInventoryScale);
        // The pattern asks for at least one character, so a null or empty path shows no demo
        // satellite.
        if (demo?.Drone?.SatellitePrefabPath is [_, ..] address)
            ShowDemoSatellite(address);
    }

    private void ShowDemoSatellite(string address)
    {
        var placer = _scene.SatellitePlacer;
        // If nothing is loaded, the field stays null and the calls below are skipped.
        _demoSatellite = _manager.AssetManager.Load<SatelliteController>(address)?.Copy(placer);
        _scene.MoveToLayer(placer);
        _demoSatellite?.Init(previewUi3d: true);
        _demoSatellite?.Show(placer.Transform, placer.Transform.Position, Angles.ToEuler(placer.Transform.Rotation));
    }

    /// <summary>
    /// Clears both fields, so a second call finds nothing left to destroy.
    /// </summary>
    private void ReleaseCompanions()
    {
        UI3DSceneController.Remove(_pet);
        _demoSatellite?.Owner.Destroy();
        (_pet, _demoSatellite) = (null, null);
    }
}
