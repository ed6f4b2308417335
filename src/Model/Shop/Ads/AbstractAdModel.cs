using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Rations a placement: the first show opens a window as long as the cooldown, which holds a limited number of shows.</summary>
public abstract class AbstractAdModel(PlacementAdDescription description, AdPlacementData placementData, World world)
{
    public string PlacementId => description.PlacementId;

    public int ShowLimit => description.ShowLimit;

    /// <summary>When the window opened; 0 while none is open.</summary>
    public double ShowTs { get => placementData.ShowTs; set => placementData.ShowTs = value; }

    public int ShowCount { get => placementData.ShowCount; set => placementData.ShowCount = value; }

    public bool CanShow()
    {
        TryReset();
        return ShowCount < ShowLimit && world.Providers.Ads.CheckEnable(PlacementId);
    }

    public void TryReset()
    {
        if (ShowTs != 0 && world.TsNow.Now - ShowTs > description.CooldownInSeconds)
            (ShowTs, ShowCount) = (0, 0);
    }

    public void AddShow()
    {
        if (ShowTs == 0)
            ShowTs = world.TsNow.Now;
        ShowCount++;
    }
}
