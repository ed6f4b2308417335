using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Adds the quest about invasions.</summary>
public sealed class Migration45_QuestInvasion : Migration
{
    /// <summary>Seconds since 1970, for quests that this adds.</summary>
    private const double SomeV0_12Ts = 1737909226.4449;

    public override void Run(RawNode data) => ContextQuests.Add(
        data, "mur_quest_soft_tutorial_03", SomeV0_12Ts, "mur_quest_context_invasion");
}
