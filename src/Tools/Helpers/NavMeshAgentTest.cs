/*
 * Lets somebody steer a navigation agent by hand and watch it. The commands act through the Agent
 * property, which picks the nearest agent when first needed and keeps it while it lives.
 * OnLateUpdate measures that agent's velocity, and DrawGizmos shows it with the path. Both do
 * nothing until a command has picked an agent.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Tools.Drawing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Gives orders to the agent that is nearest to its object, and shows that agent's way. The object's place is the destination.</summary>
public sealed class NavMeshAgentTest : SceneHelper
{
    /// <summary>Metres.</summary>
    private const float Step = 0.3f;
    /// <summary>
    /// If no walkable ground is found within this reach, SnapToNavMesh leaves the object where it
    /// is.
    /// </summary>
    private const float SnapReach = 100;
    private const float ArrowHead = 0.3f;

    private NavMeshAgent? _agent;
    private CrabFollowing? _crab;
    private Vector3? _lastPlace;
    private Vector3 _velocity;

    /// <summary>
    /// The choice holds even if another agent comes nearer later; only when the agent is gone is
    /// the search made again, through all loaded scenes.
    /// </summary>
    private NavMeshAgent Agent => _agent.Alive() ? _agent : _agent = Stage.Scenes.Loaded.SelectMany(static scene => scene.Roots)
        .SelectMany(static root => root.Down<NavMeshAgent>())
        .MinBy(agent => Vector3.DistanceSquared(agent.Transform.Position, Transform.Position))
        ?? throw new InvalidOperationException("nobody walks here");

    /// <summary>
    /// The tiny Z part keeps the vector from being zero when the agent stands right above or below
    /// the object, since normalizing zero gives NaN. The direction is then +Z.
    /// </summary>
    private Vector3 Way => Vector3.Normalize((Transform.Position - Agent.Transform.Position) with { Y = 0 } + new Vector3(0, 0, 1e-5f));

    [EditorCommand]
    public void SetDestination() => Agent.SetDestination(Transform.Position);

    [EditorCommand]
    public void Move() => Agent.Move(Way * Step);

    /// <summary>Moves it as the player's character moves along walls.</summary>
    [EditorCommand]
    public void CrabStep()
    {
        // Made at the first step, from the settings the player has then, and reused for later
        // steps.
        _crab ??= new CrabFollowing((GameManager.Instance?.Player ?? throw new InvalidOperationException("no game runs")).Description.AdaptiveMovement);
        _crab.CrabStep(Agent, Way, Step);
    }

    [EditorCommand]
    public void ResetPath() => Agent.ResetPath();

    [EditorCommand]
    public void Warp() => Agent.Warp(Transform.Position);

    /// <summary>Puts its own object on walkable ground.</summary>
    [EditorCommand]
    public void SnapToNavMesh() => Transform.Position = Stage.Navigation.Nearest(Transform.Position, SnapReach) ?? Transform.Position;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        // Uses the field, not the Agent property, which would pick an agent or throw during
        // drawing.
        if (!_agent.Alive())
            return;

        var place = _agent.Transform.Position;
        lines.DrawCircle(place, _agent.Radius, _agent.IsOnNavMesh ? PresetLine.Green : PresetLine.Red, segments: 16);
        lines.DrawPresetLineStrip([.. _agent.Path.Corners], PresetLine.Yellow);
        if (_agent.HasPath)
            lines.DrawPresetLine(place, _agent.SteeringTarget, PresetLine.Magenta);
        lines.DrawArrow(place, place + _velocity, ArrowHead, Color.White);
    }

    protected override void OnLateUpdate()
    {
        // With no time passed, the division below would give no usable velocity.
        if (!_agent.Alive() || Stage.Time.Delta <= 0)
            return;
        var place = _agent.Transform.Position;
        // The first measurement has no earlier place and gives zero; after that, 0.05 m in 0.02 s
        // gives 2.5 m/s.
        _velocity = (place - (_lastPlace ?? place)) / Stage.Time.Delta;
        _lastPlace = place;
    }
}
