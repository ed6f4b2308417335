/*
 * Holds how one kind of reward looks, read once from its node. LadderTierViewDescription finds it
 * by id in LadderRewardViews and pairs it there with an amount, so no amount belongs here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>How a kind of reward is shown in a ladder.</summary>
public sealed class LadderRewardViewDescription(string id, RawNode node) : Description(id)
{
    public string Icon { get; } = node.GetAddress("icon");

    public string Header { get; } = node.GetTerm("header");

    public string Description { get; } = node.GetTerm("description");

    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");

    public bool ShowClanIcon { get; } = node.GetBool("show_clan_icon");

    public int Tier { get; } = node.GetInt("tier");
}
