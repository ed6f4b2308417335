using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Plays the scripts of ranged and area actions: one for each target that the script's rule finds.</summary>
public sealed class ProjectileScenariosManager : IBattlePart
{
    private readonly List<ProjectileScenario> _active = new(20);

    public bool EndsBeforeCharacters => true;

    public int Count => _active.Count;

    /// <summary>Without any target it is played as a miss at the context's target position, if that has one.</summary>
    public void PlayScenario(ProjectileScenarioDescription description, ProjectileScenarioContext context)
    {
        // An impact may start further scenarios while this list is in use.
        using var query = context.World.Providers.SpatialPartitioning.TakeQuery();
        var targets = query.Characters;
        InputRule.GetTargets(targets, description.InputRule, context, context.CalcSelfPosition(), description.InputRange);
        if (targets.Count == 0 && context.TargetPosition is not null)
            Start(description, context with { Miss = true, TargetModel = null });
        foreach (var target in targets)
        {
            var position = target == context.TargetModel ? context.TargetPosition : null;
            Start(description, context with { Miss = false, TargetModel = target, TargetPosition = position });
        }
    }

    /// <summary>Those that are started meanwhile go on with the next tick.</summary>
    public void EngineBasedUpdate(double deltaTime)
    {
        for (var i = _active.Count - 1; i >= 0; i--)
        {
            _active[i].Update(deltaTime);
            if (_active[i].IsCompleted)
                _active.RemoveAt(i);
        }
    }

    public void Dispose() => _active.Clear();

    private void Start(ProjectileScenarioDescription description, ProjectileScenarioContext context)
    {
        var scenario = new ProjectileScenario(description, context);
        scenario.Start();
        _active.Add(scenario);
    }
}
