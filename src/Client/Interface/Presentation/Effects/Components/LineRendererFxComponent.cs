/*
 * Draws a two-point line at the spawn, redraws it on each tick if told to, and requests the
 * despawn once _time has passed.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A beam from the effect to its target or destination.</summary>
public sealed class LineRendererFxComponent : FxComponent
{
    [Authored] private LineRenderer _lineRender;
    [Authored] private float _time;
    [Authored] private bool _updateLineEveryFrame;
    [Authored] private Transform? _moveToDst;
    [Authored] private Transform? _tr;

    private float _timer;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        // A reused effect still holds the time of its last life.
        _timer = 0;
        UpdateLine();
    }

    public override void Tick()
    {
        if (_updateLineEveryFrame)
            UpdateLine();
        _timer += Stage.Time.Delta;
        if (_time <= _timer)
            FxObject.RequestDespawn();
    }

    private void UpdateLine()
    {
        var args = FxObject.SpawnArgs;
        // If the target dies while the line is being updated, the end jumps to the destination
        // from the spawn arguments.
        var destination = args.Target.Alive() ? args.Target.Position : args.Destination;
        _lineRender.InWorld = true;
        // Without clearing, each update would add two more points to the line.
        _lineRender.Points.Clear();
        _lineRender.Points.AddRange((_tr ?? Transform).Position, destination);
        // Whatever sits at the far end, if given, follows it.
        _moveToDst?.Position = destination;
    }
}
