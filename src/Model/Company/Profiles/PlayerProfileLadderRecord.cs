/*
 * Reads one entry of the profile's "ladder_activities"; PlayerProfileModel keeps these records by
 * the id of the entry.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Another player's standing in a ladder.</summary>
public sealed class PlayerProfileLadderRecord(RawNode node)
{
    public int Division { get; } = node.GetInt("division");

    public int Place { get; } = node.GetInt("place");

    public double Score { get; } = node.GetDouble("score");
}
