using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One level of a battle pass; its id is the level's number.</summary>
public sealed class BattlepassLevelDescription : Description
{
    /// <param name="scoreBefore">The total score of the level below.</param>
    public BattlepassLevelDescription(int level, RawNode node, int scoreBefore)
        : base(level.ToString(CultureInfo.InvariantCulture))
    {
        Level = level;
        Score = node.GetInt("score");
        TotalScoreRequired = scoreBefore + Score;
        IsMajor = node.GetBool("is_major");
        IsInfinite = node.GetBool("is_infinite");
        IsHidden = node.GetBool("is_hidden");
        OfferLineUpgrade = node.GetBool("offer_line_upgrade");
        if (node.GetNode("building", noFail: true) is { } building)
            Building = new BattlepassLevelBuildingDescription(building.GetId<BuildingDescription>("id"), building.GetInt("limit"));
    }

    public int Level { get; }

    /// <summary>The score that leads from the level below to this one.</summary>
    public int Score { get; }

    public int TotalScoreRequired { get; }

    public bool IsMajor { get; }

    /// <summary>Marks the open-ended last level for the windows.</summary>
    public bool IsInfinite { get; }

    /// <summary>The level isn't shown and collects its own rewards.</summary>
    public bool IsHidden { get; }

    public bool OfferLineUpgrade { get; }

    public BattlepassLevelBuildingDescription? Building { get; }
}

/// <summary>How many of a building may stand from a level on.</summary>
public sealed record BattlepassLevelBuildingDescription(string BuildingId, int Limit);
