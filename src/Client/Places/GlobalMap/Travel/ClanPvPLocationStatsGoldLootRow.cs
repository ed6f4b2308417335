/*
 * Fills one loot row of the clan raid stats and adds the gold reward to it. The base row is set
 * first, then the assault data is looked up by the location's id.
 */
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The same with the gold that the raid brings.</summary>
public sealed class ClanPvPLocationStatsGoldLootRow : ClanPvPLocationLootRowController
{
    [Authored] private Text _goldAmountLabel;

    public override void Setup(string globalMapLocationId, LocationModel locationModel)
    {
        base.Setup(globalMapLocationId, locationModel);
        // Missing assault data and a missing gold reward both end here, after the base row is set.
        if (Manager.RunningPlayer.ClanPvP.GetAssaultData(globalMapLocationId)?.GoldReward is not { } gold)
            return;
        var (granted, most) = (gold.GrantedGoldReward, gold.MaxGoldReward);
        _goldAmountLabel.Value = most < granted ? $"({granted})" : $"({granted}-{most})";
    }
}
