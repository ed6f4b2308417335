/*
 * Keeps the list of critters that SetTicking has switched on, and in OnUpdate ticks those in view
 * or that ask to go on unseen. Nothing is ticked before Init, after Dispose or while the engine is
 * paused.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>Ticks the critters that are near the player and in view, or busy fleeing.</summary>
public sealed class CrittersManager : ControllerBase, IBattlePart
{
    private readonly List<CritterControllerBase> _awake = [];
    private BattleController? _battle;

    public bool EndsBeforeCharacters => true;

    public void Init(BattleController battleController) => _battle = battleController;

    public void Dispose() => _battle = null;

    internal void SetTicking(CritterControllerBase critter, bool ticking)
    {
        // Removing first keeps a critter in the list once, however often it is switched on, so it
        // isn't ticked twice in a frame.
        _awake.Remove(critter);
        if (ticking)
            _awake.Add(critter);
    }

    protected override void OnUpdate()
    {
        if (_battle is not { Manager.Engine.IsPaused: false } battle)
            return;
        // One that leaves its cell may leave the list.
        for (var i = _awake.Count - 1; i >= 0; i--)
        {
            var critter = _awake[i];
            // The radius of 0 tests only the critter's position, not its extent.
            if (!critter.IsActive() && !critter.AlwaysVisible()
                && !battle.CameraSystemController.SphereInCameraFrustum(critter.Transform.Position, 0))
                continue;
            critter.AdjustAnimationSpeed();
            critter.Tick(battle.Player.Character.Position);
        }
    }
}
