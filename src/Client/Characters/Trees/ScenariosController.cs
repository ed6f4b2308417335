using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Characters;

/// <summary>Gives each active quest that has a behaviour its scenario, which lasts as long as the scene.</summary>
public sealed class ScenariosController(BattleController battle) : BattleBehaviour(battle), IBattlePart
{
    private readonly Dictionary<string, ScenarioController> _scenarios = [];

    public void Init(BattleController battle)
    {
        var quests = World.QuestSystem;
        Listen(quests, nameof(quests.OnQuestAdded), OnQuestAdded);
        foreach (var quest in quests.GetActiveQuests())
            OnQuestAdded(quest);
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var scenario in _scenarios.Values)
            scenario.Dispose();
        _scenarios.Clear();
    }

    private void OnQuestAdded(Quest quest)
    {
        var description = quest.Description;
        if (description.Behaviour is not { } behaviour || _scenarios.ContainsKey(description.Id))
            return;
        _scenarios[description.Id] = ScenarioController.Create(Manager, Battle.Owner, behaviour);
        _scenarios[description.Id].QuestId = description.Id;
    }
}
