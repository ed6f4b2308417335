using Murvel.Model.Pets;

namespace Murvel.Client.Shop;

/// <summary>What a pack, a loot box or an egg has given already, to be revealed.</summary>
public sealed class GachaOpenContext
{
    public string HeaderTerm { get; init; } = "ui_rewarding_head";

    /// <summary>Chooses the pack's view; empty for the box.</summary>
    public string PackId { get; init; } = "";

    /// <summary>The picture of the egg or box; null leaves the view's own.</summary>
    public string? EggSprite { get; init; }

    /// <summary>The codex knew the hatched species before.</summary>
    public bool RewardWasExplored { get; init; }

    /// <summary>The reveal waits for the Open button.</summary>
    public bool AwaitOpenClick { get; init; }

    public List<GachaOpenRewardItem> Rewards { get; init; } = [];

    /// <summary>What passes by while the strip spins; may be empty.</summary>
    public List<GachaOpenRewardItem> SpinPool { get; init; } = [];

    /// <summary>All that the egg could have hatched.</summary>
    public List<PetPresetDescription> EggPresets { get; init; } = [];
}
