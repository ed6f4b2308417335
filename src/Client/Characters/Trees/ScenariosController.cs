using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Gives each active quest that has a behaviour its scenario, which lasts as long as the scene.</summary>
/// <param name="scene">What they are put below.</param>
/// <param name="isGlobalMap">The scene is the world map, for which quests have a behaviour of its own.</param>
public sealed class ScenariosController(GameManager manager, SceneObject scene, bool isGlobalMap) : IBattlePart
{
    private readonly Subscriptions _subscriptions = new();
    private readonly Dictionary<string, ScenarioController> _scenarios = [];

    public void Init(BattleController battle) => Init();

    public void Init()
    {
        var quests = manager.RunningWorld.QuestSystem;
        _subscriptions.Add(quests, nameof(quests.OnQuestAdded), OnQuestAdded);
        foreach (var quest in quests.GetActiveQuests())
            OnQuestAdded(quest);
    }

    public void Dispose()
    {
        _subscriptions.End();
        foreach (var scenario in _scenarios.Values)
            scenario.Dispose();
        _scenarios.Clear();
    }

    private void OnQuestAdded(Quest quest)
    {
        var description = quest.Description;
        if ((isGlobalMap ? description.GlobalMapBehaviour : description.Behaviour) is { } behaviour && !_scenarios.ContainsKey(description.Id))
            AddBehaviourScenario(quest, behaviour);
    }

    private void AddBehaviourScenario(Quest quest, BehaviourDescription behaviour)
    {
        var scenario = _scenarios[quest.Description.Id] = ScenarioController.Create(manager, scene, behaviour);
        scenario.QuestId = quest.Description.Id;
    }
}
