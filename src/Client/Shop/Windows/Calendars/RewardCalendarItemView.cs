/*
 * Shows a calendar reward in an item cell and switches on the marker that fits its state. Init
 * must come before Setup, since the icon, rarity and tooltip are looked up in the world it stores.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>One reward of the calendar, with whether it is taken, waiting or locked.</summary>
public sealed class RewardCalendarItemView : ControllerBase
{
    [Authored] private TooltipItemCell _rewardItem;
    [Authored] private SceneObject _readyToClaim;
    [Authored] private SceneObject _received;
    [Authored] private SceneObject _locked;

    private World _world = null!;

    public void Init(GameManager manager)
    {
        _world = manager.RunningWorld;
        _rewardItem.Init(manager);
    }

    public void Setup(RewardCalendarRewardDescription? reward, RewardCalendarDayState state)
    {
        _readyToClaim.SetActive(state == RewardCalendarDayState.ReadyToClaim);
        _received.SetActive(state == RewardCalendarDayState.Received);
        _locked.SetActive(state == RewardCalendarDayState.Locked);
        // A null reward skips the whole icon chain and gives rarity Unknown and amount 1. A reward
        // that is present needs at least one entry in Rewards, because the fallback icon is
        // evaluated before Or is called.
        _rewardItem.Show(
            reward?.GetIcon(_world).Or(reward.Rewards[0].CodexPet?.PetSkin.GetIcon(isShiny: false)),
            reward?.GetRarity(_world) ?? Rarity.Unknown,
            reward is { HasCustomView: false } ? reward.Rewards[0].GetAmount() : 1,
            () => reward?.GetTooltip(_world));
    }
}
