using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>What many of the shop's views do.</summary>
public static class ShopViews
{
    /// <summary>The category that sells currency.</summary>
    public const string Bank = "bank";

    /// <summary>Stands for the inbox wherever a category is asked for.</summary>
    public const string InboxCategory = "inbox_category";

    /// <summary>Seconds. What ends later than in a year isn't meant to end, and gets no timer.</summary>
    public const double LongestCountdown = 365 * DateTimeExtension.SecondsPerDay;

    /// <summary>Without a term the text is switched off.</summary>
    public static void ShowTerm(this Text text, string? term)
    {
        text.Owner.SetActive(!string.IsNullOrEmpty(term));
        text.SetTerm(term);
    }

    public static string Or(this string? text, string? fallback) => string.IsNullOrEmpty(text) ? fallback ?? "" : text;

    /// <summary>A note that rises from a control, and leaves its price to be read.</summary>
    public static void ShowBadAt(this GameManager manager, string term, Component anchor) =>
        manager.UiManager.NotifyManager.ShowBad(
            term.ToLocalized(), anchor.Above() + ((Rect)anchor.Transform).ScreenArea().Size.Y / 2 * Vector3.UnitY);

    public static Vector3 Above(this Component anchor)
    {
        var area = ((Rect)anchor.Transform).ScreenArea();
        return new Vector3(area.Center.X, area.Max.Y, 0);
    }

    public static OfferView? GetOfferView(this ShopV2PackModel pack, GameManager manager) =>
        manager.RunningWorld.References.OfferViews.GetValueOrDefault(pack.GetOfferViewId());

    /// <summary>The pack's own picture, or else that of the first thing in it.</summary>
    public static string GetPicture(this ShopV2PackModel pack) =>
        pack.Description.AnyIcon.Or(pack.GetPotentialItems().FirstOrDefault()?.GetIcon());

    /// <summary>Ready to be shown: the name of the first thing in it, or else its own.</summary>
    public static string GetTitle(this ShopV2PackModel pack) =>
        pack.GetName() is var name && Translator.HasTranslation(name, Language.English) ? name.ToLocalized() : name;

    public static GachaOpenRewardItem ToGachaReward(ShopV2ItemModel item) => item.GetStackDescription() is { } stack
        ? GachaOpenRewardItem.SpawnStack(stack, item.GetAmount(), item.GetRarity())
        : GachaOpenRewardItem.SpawnResource(item.GetIcon() ?? "", item.GetAmount(), item.GetRarity());

    /// <summary>The lines by which a reward of the design data is shown.</summary>
    public static List<SingleRewardInfo> Preview(this IReward reward, World world)
    {
        var info = RewardInfo.Create(reward, world);
        info.RebuildRewardInfo();
        return info.GetInfo();
    }

    /// <summary>By its instance id: an item that moves to another cell is copied.</summary>
    public static bool Carries(this Player player, DurabilityInventoryStack? item) =>
        item is not null && player.Character.Inventories.GetAllStacks().OfType<DurabilityInventoryStack>()
            .Any(stack => stack.InstanceId == item.InstanceId);

    public static bool HasPocket(this InventoryStackDescription backpack) => backpack.Stats.ContainsKey("second_quick_cell_enabled");

    public static void RedirectToInbox(this DialogsManager dialogs)
    {
        dialogs.CloseAllModalDialogs();
        dialogs.RedirectToShop("redirect_by_shop_result", InboxCategory, InboxCategory);
    }
}
