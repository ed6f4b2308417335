/*
 * Places the body in the world, and switches the agent that walks it and the obstacle that stands
 * in for characters that do not walk by default. Init and Reinit reach Place, which shuts the
 * agent off, sizes both, picks a position and only then lets the agent run. The class turns the
 * agent on and off through SetAgentEnabled alone, which keeps the walk's path and the model's
 * position in step with it. Agent and obstacle may each be null.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <content>Puts the body on the ground, and sets up the agent that keeps it there.</content>
public sealed partial class CharacterMovement
{
    private NavMeshAgent? _agent;
    private NavMeshObstacle? _obstacle;
    private OverrideAvoidance? _overrideAvoidance;

    private bool WalksByDefault => _character.CharacterContainer.NavMeshAgentEnabledByDefault;

    private NavMeshAgent? CompletePath =>
        _agent is { IsRunning: true, HasPath: true, PathStatus: NavMeshPathStatus.Complete } ? _agent : null;

    /// <summary>After a revival.</summary>
    public void Enable()
    {
        // The Transform must be set before the agent goes on, since SetAgentEnabled copies it into
        // the model.
        Transform.Position = manager.PathfindingManager.SnapOnNavMesh(SnapToTerrain(_model.Position), onlyY: true);
        SetAgentEnabled(WalksByDefault);
        _obstacle?.Enabled = !WalksByDefault;
    }

    /// <summary>Before death.</summary>
    public void Disable()
    {
        _knockback?.Stop();
        SetAgentEnabled(false);
        _obstacle?.Enabled = false;
    }

    public void OverrideAvoidance(int idlePriority, bool idleAvoidance, int movePriority, bool moveAvoidance) =>
        _overrideAvoidance = new OverrideAvoidance(idlePriority, idleAvoidance, movePriority, moveAvoidance);

    private void SetAgentEnabled(bool enabled)
    {
        // An unchanged state returns early and so keeps the current path. When Reinit calls
        // Disable and then Place, the second switching off does nothing.
        if (_agent is null || _agent.Enabled == enabled)
            return;
        _agent.Enabled = enabled;
        _walk?.ForgetPath();

        // Switching it on draws the body to the ground.
        if (enabled)
            _model.SyncPosition(Transform.Position);
    }

    private void Place(bool mayWalk)
    {
        InitNavMeshAgent(out var walks);
        _model.SetPosition(CalculateInitPos());
        SetAgentEnabled(walks && mayWalk);
    }

    private void InitNavMeshAgent(out bool shouldBeEnabled)
    {
        shouldBeEnabled = WalksByDefault && !_model.AvatarView.IsCinematicMode;
        SetAgentEnabled(false);
        if (_agent is not null)
        {
            (_agent.Radius, _agent.Height) = (_model.Radius, _model.Height);
            UpdateNavMeshAvoidance(_agent, isStanding: true);
            if (!shouldBeEnabled)
                SetCinematicMotionMode(false);
        }
        // The centre lies half the height up, so that the obstacle rises from the root: a height
        // of 2 gives a centre at Y 1 and a span from 0 to 2.
        if (_obstacle is not null)
        {
            (_obstacle.Radius, _obstacle.Height, _obstacle.Center) = (_model.Radius, _model.Height, Vector3.UnitY * _model.Height / 2);
            _obstacle.Enabled = !WalksByDefault;
        }
    }

    private Vector3 CalculateInitPos()
    {
        var position = _model is { IsPlayer: false, InitedPosition: true } ? _model.InitialPosition : _model.Position;
        if (_model.IsDead)
        {
            var (center, extents) = _character.BattleController.Location.Description.BorderBounds;
            position = Vector3.Clamp(position, center - extents, center + extents);
        }
        // InitNavMeshAgent may have begun the cinematic state just before. With the view in
        // cinematic mode too, the position stays as it is; with the state alone, only the height
        // is taken from the mesh; otherwise the whole point moves onto it.
        var isCinematic = _model.States.Cinematic.Activated;
        return isCinematic && _model.AvatarView.IsCinematicMode
            ? position
            : manager.PathfindingManager.SnapOnNavMesh(SnapToTerrain(position), onlyY: isCinematic);
    }

    private Vector3 SnapToTerrain(Vector3 position) =>
        _character.BattleController.LocationController.SnapTo(SnapMode.SnapToTerrain, position, 0);

    private bool IsWakingUp() => _model.IsPlayer && _character.BattleController.PlayerController.CheckReviveRequirements();

    private void UpdateNavMeshAvoidance(NavMeshAgent agent, bool isStanding)
    {
        var avatar = _model.AvatarDescription;
        // An override wins over the ghost defender's values, which win over the avatar's own.
        var rules = _overrideAvoidance ?? (_model is { IsGhost: true, Taming.IsDefender: true }
            ? new OverrideAvoidance(avatar.IdlePriorityGhostDefender, false, avatar.MovePriorityGhostDefender, false)
            : new OverrideAvoidance(avatar.IdlePriority, avatar.IdleAvoidance, avatar.MovePriority, avatar.MoveAvoidance));
        agent.IsStopped = avatar.Immobile;
        (agent.AvoidsOthers, agent.AvoidancePriority) =
            isStanding ? (rules.IdleAvoidance, rules.IdlePriority) : (rules.MoveAvoidance, rules.MovePriority);
    }
}
