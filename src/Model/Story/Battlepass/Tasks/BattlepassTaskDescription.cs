using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A task of a battle pass: an objective with a text and, in the story pass, a level.</summary>
public sealed class BattlepassTaskDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public Objective Objective { get; } = Objective.Read(node, ObjectiveUse.Task, references);

    /// <summary>The term of the task's text, which may hold the objective's tokens.</summary>
    public string Name { get; } = node.GetTerm("name");

    public string DebugHeader { get; } = node.GetString("debug_header");

    /// <summary>The story level at which the task is set; 0 for a season's task.</summary>
    public int BattlepassLevel { get; } = node.GetInt("battlepass_level");

    /// <summary>The position in the table, from 1.</summary>
    public int Order { get; private set; }

    public int Amount => Objective.Amount;

    public IReadOnlyList<string> LocationIds => Objective.LocationIds;

    public IReadOnlyList<string> ExcludeLocationIds => Objective.ExcludeLocationIds;

    public PinnedTaskBehaviourDescription? CustomPinnedTaskBehaviour => Objective.CustomPinnedTaskBehaviour;

    public string GenerateDescription(World world) => Objective.Describe(Name, world);

    public BattlepassAnalyticsSource GetCollectRewardAnalytics() => new("quest", Id);

    internal void CacheOrder(int order) => Order = order;
}
