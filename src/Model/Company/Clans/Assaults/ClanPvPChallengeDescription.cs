using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A contest of clans that runs for a while, and its goals.</summary>
public sealed class ClanPvPChallengeDescription(RawNode node)
{
    public double StartTs { get; } = node.GetDouble("start_ts");

    public double EndTs { get; } = node.GetDouble("end_ts");

    public IReadOnlyList<ClanPvPChallengeRowDescription> Rows { get; } = node.GetNodeList("rows").ConvertAll(row => new ClanPvPChallengeRowDescription(row));
}

/// <summary>One goal of the contest.</summary>
public sealed class ClanPvPChallengeRowDescription(RawNode node)
{
    public int Amount { get; } = node.GetInt("amount");

    public bool IsActive { get; } = node.GetBool("is_active");

    public bool IsComplete { get; } = node.GetBool("is_complete");

    /// <summary>Who has reached it.</summary>
    public string ClanName { get; } = node.GetString("clan_name");

    public IReadOnlyList<ClanPvPChallengeRewardDescription> Rewards { get; } =
        node.GetNodeList("rewards").ConvertAll(reward => new ClanPvPChallengeRewardDescription(reward));
}

/// <summary>An item for reaching a goal.</summary>
public sealed class ClanPvPChallengeRewardDescription(RawNode node)
{
    public string StackId { get; } = node.GetId<InventoryStackDescription>("stack_id");

    public int Amount { get; } = node.GetInt("amount", 1);
}
