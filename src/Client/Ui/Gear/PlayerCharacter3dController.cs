/*
 * Stages the player's character and current pet in a 3D scene of their own that is drawn into an
 * image. Init creates the scene, Show subscribes to changes and draws both figures, Hide releases
 * the weapon and the pet, and Dispose ends the scene. Changes of equipment, weapon or looks only
 * mark the character as stale, and OnLateUpdate rebuilds it; a change of pet is applied at once.
 */
namespace Murvel.Client.Ui.Gear;

/// <summary>The player's character as it is dressed and armed, with its companion. Dragging turns it.</summary>
public sealed class PlayerCharacter3dController : ControllerBase, IDragHandler
{
    private const float DegreesPerPixel = 0.6f;

    [Authored] private RenderTextureImage _renderTextureImage;

    private GameManager _manager = null!;
    private UI3DSceneController _scene = null!;
    private Quaternion _restingTurn;
    private CharacterSkeletonContainer? _skeleton;
    private CharacterContainer? _pet;
    private bool _isStale;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _scene = UI3DSceneController.Create<UI3DSceneController>(manager, "gear/Stage", _renderTextureImage);
        _restingTurn = _scene.CharacterPlacer.Transform.LocalRotation;
    }

    public void Dispose()
    {
        ReleasePet();
        _scene.Dispose();
    }

    public void Show()
    {
        var player = _manager.RunningPlayer;
        _scene.Show();
        // Undoes earlier drags, so each showing starts from the turn that Init remembered.
        _scene.CharacterPlacer.Transform.LocalRotation = _restingTurn;
        ListenWhileShown(player.Character.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        ListenWhileShown(player.Character.Weapon, nameof(CharacterWeaponModel.Changed), MarkStale);
        ListenWhileShown(player.Character.Customization, nameof(CustomizationModel.OnChange), MarkStale);
        ListenWhileShown(player.Pets.Pets, nameof(PetsModel.CurrentPetChanged), UpdatePet);
        UpdateCharacter();
        UpdatePet();
    }

    public void Hide()
    {
        // A pending rebuild is dropped, or it could load a weapon into the hidden scene; Show
        // rebuilds the character anyway.
        _isStale = false;
        _skeleton?.AnimatorController.AttackAnimationController.UnloadWeaponVisual();
        ReleasePet();
        _scene.Hide();
    }

    /// <summary>
    /// With 0.6 degrees per pixel, a drag of 100 pixels to the right turns the character by -60
    /// degrees about the vertical axis.
    /// </summary>
    public void OnDrag(PointerEvent pointer) => _scene.CharacterPlacer.Transform.LocalRotation *=
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(-pointer.Delta.X * DegreesPerPixel));

    protected override void OnLateUpdate()
    {
        if (_isStale)
            UpdateCharacter();
    }

    /// <summary>
    /// Several changes within a frame, such as a whole outfit, cost a single rebuild this way.
    /// </summary>
    private void MarkStale() => _isStale = true;

    /// <summary>The body follows that of the character in the scene.</summary>
    private void UpdateCharacter()
    {
        // Cleared before the early returns, so without a running battle the rebuild isn't tried
        // again each frame but waits for the next change or Show.
        _isStale = false;
        if (_manager.BattleController is not { IsPlaying: true, PlayerCharacter: var inScene } battle)
            return;
        if ((_scene.UiCharacterContainer ?? _scene.SpawnCharacter(inScene.AvatarView.Prefabs[0])) is not { } container)
            return;

        var (looks, weapon) = (inScene.Model.Customization, inScene.Model.Weapon.Description);
        // Must precede the assignment below: another gender selects another skeleton, and the
        // weapon would stay loaded on the old one.
        _skeleton?.AnimatorController.AttackAnimationController.UnloadWeaponVisual();
        // The gender's numeric value is the index, so the authored order of the skeletons has to
        // match that enum.
        _skeleton = container.SkeletonContainers[(int)looks.Gender];
        foreach (var skeleton in container.SkeletonContainers)
        {
            skeleton.Owner.SetActive(skeleton == _skeleton);
            skeleton.AnimatorController.ActivateSkeleton(skeleton == _skeleton);
        }

        // Generate takes the list of body parts that this call brings up to date, so the order
        // matters.
        inScene.ModelView.UpdateBodypartList();
        battle.CharacterGenerator.Generate(inScene.ModelView.Bodyparts, _skeleton, looks.HairColor, looks.SkinColor, ui: true);
        _skeleton.AnimatorController.AttackAnimationController.LoadWeaponVisual(weapon.View.PrefabCommonId, null, isUi: true);
        _scene.MoveToLayer(container.Owner);
    }

    private void UpdatePet()
    {
        // Also clears the stage when there is no current pet any more.
        ReleasePet();
        if (_manager.RunningPlayer.Pets.Pets.CurrentPet is { SkinDescription: var skin } pet)
            _pet = _scene.SpawnPet(skin.GetAvatarView(), pet.CharacterModel.Customization.IsShiny, skin.UIPetSlotInventoryScale);
    }

    private void ReleasePet()
    {
        UI3DSceneController.Remove(_pet);
        _pet = null;
    }
}
