using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Adds the quest about the incubator.</summary>
public sealed class Migration7_QuestIncubator : Migration
{
    /// <summary>Seconds since 1970, for quests that this adds.</summary>
    private const double SomeV0_2Ts = 1716898947.46416;

    public override void Run(RawNode data) => ContextQuests.Add(
        data, "mur_quest_soft_tutorial_02", SomeV0_2Ts, "mur_quest_context_incubator");
}
