/*
 * Moves the camera to a point ahead of the player and holds it there for as long as the Binoculars
 * mode lasts. Setup has to come first, as Show reads the stack and both distances from it.
 * BattleUiController calls Show and Hide when its state changes; a hit, a move or a new action
 * ends the look through Lower, which changes that state and so leads back to Hide. Show and Hide
 * must undo each other on the camera, the minimap and the listeners.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Looks far ahead of the player, until they move, act or are hit.</summary>
public sealed class BinocularsController : ControllerBase, IBattlePart
{
    /// <summary>Degrees.</summary>
    private const float PitchAngle = 65;
    /// <summary>
    /// The camera distance set again when a look ends.
    /// </summary>
    private const float ReferenceDistance = 25;

    /// <summary>Metres that the camera keeps from the left and the near edge, and from the right and the far edge.</summary>
    [Authored] private float _lbOffset = 9;
    [Authored] private float _rbOffset = 13;

    private BattleController _battle = null!;
    /// <summary>
    /// Null when the item used is of a kind that doesn't wear; looking then costs nothing.
    /// </summary>
    private DurabilityInventoryStack? _binocularsStack;
    private float _forwardMultiplierUnits;
    private float _cameraDistance;

    [NotAuthored] public bool IsActive { get; private set; }

    private CameraSystemController CameraSystem => _battle.CameraSystemController;

    private CharacterModel Character => _battle.Player.Character;

    private MiniMapRenderer Minimap => _battle.BattleUiController.Container.MainUiController.Container.MinimapController.Renderer;

    public void Init(BattleController battle) => _battle = battle;

    public void Dispose()
    {
        EndListening();
        (IsActive, _binocularsStack) = (false, null);
    }

    /// <param name="stack">Each look wears it, if it can wear.</param>
    /// <param name="distance">Metres from the camera to what it looks at.</param>
    /// <param name="forwardUnits">Metres from the player to there.</param>
    public void Setup(IInventoryStack? stack, float distance, float forwardUnits) =>
        (_binocularsStack, _cameraDistance, _forwardMultiplierUnits) = (stack as DurabilityInventoryStack, distance, forwardUnits);

    public void Show()
    {
        SetActive(true);
        Wear();
        _battle.BattleAnalytics?.AddBinocularsUse();
        CameraSystem.PitchAngle = PitchAngle;
        // Has to precede the clamp below, which reads these limits.
        CameraSystem.UpdatePositionLimits(new Vector3(_lbOffset), new Vector3(_rbOffset));
        // Ahead is where the player faces: unrotated, with 20 units, a player at z 10 looks at z
        // 30, unless the clamp pulls that back.
        var ahead = Vector3.Transform(Vector3.UnitZ * _forwardMultiplierUnits, Angles.FromEuler(Character.Rotation));
        Minimap.FollowPosition = CameraSystem.FollowPosition = CameraSystem.ClampCameraPosition(Character.Position + ahead);
        _battle.PlayerCharacter.Animation.LookBinoculars();
        Listen(Character, nameof(Character.OnHit), (HitParams _) => Lower());
        // Both listeners last for one look; Hide removes them, or they would pile up with each
        // Show.
        Listen(Character, nameof(Character.OnChangePosition), (Vector3 _, Vector3 _, bool _) => Lower());
    }

    public void Hide()
    {
        // Hide may run with no look under way, and then there is nothing to lower; the camera is
        // still put back.
        if (IsActive)
            _battle.PlayerCharacter.Animation.LowLevel.Animate(_battle.World.References.AnimationViews[AnimationViewIds.HideBinoculars]);
        SetActive(false);
        CameraSystem.ResetPitchAngle();
        CameraSystem.ResetPositionLimits();
        Minimap.FollowPosition = null;
        EndListening();
    }

    protected override void OnUpdate()
    {
        // SetState clears the player's actions right after Show, so what was being done before
        // doesn't end the look. A null from Peek would end it, since null is not an IdleAction.
        if (IsActive && Character.Actions.Peek() is not IdleAction)
            Lower();
    }

    /// <summary>
    /// Goes through the state instead of calling Hide, so that the HUD's lock and mode change too.
    /// SetState returns at once if the mode is Default already.
    /// </summary>
    private void Lower() => _battle.BattleUiController.SetState(BattleUiState.Default);

    private void SetActive(bool active)
    {
        IsActive = active;
        _battle.TouchZoomController.SetEnabled(active);
        CameraSystem.FollowCharacter = !active;
        // A null owner gives the lock up, as at the end of a conversation.
        CameraSystem.LockCameraDistance(active ? this : null, _cameraDistance);
        CameraSystem.CameraDistance = active ? _cameraDistance : ReferenceDistance;
    }

    private void Wear()
    {
        if (_binocularsStack is { } stack)
            EquipmentWear.Wear(stack, 1, Character.Equip, Character, _battle.World);
    }
}
