using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Runs the trees of a quest or a pass, which have no body in the scene.</summary>
public sealed class ScenarioController : ControllerBase
{
    private BehaviorDesignerIntegrationObject? _integration;

    public BehaviourDescription? Behaviour { get; private set; }

    public string? QuestId { get; set; }

    public BattlepassModel? Battlepass { get; set; }

    public static ScenarioController Create(GameManager manager, SceneObject parent, BehaviourDescription behaviour)
    {
        var scenario = new SceneObject(parent.Stage, behaviour.Id, parent).Add<ScenarioController>();
        scenario.Behaviour = behaviour;
        scenario._integration = manager.BehaviorDesignerManager.CreateBehaviorDesignerIntegrationObject(scenario, behaviour);
        scenario._integration?.SetMetronome(manager.Engine?.FastMetronome);
        return scenario;
    }

    /// <summary>Ticks the trees at once, in place of waiting for their turn.</summary>
    public void Begin() => _integration?.ForceTick(0);

    public void Dispose()
    {
        _integration?.RemoveIntegration();
        _integration = null;
    }
}
