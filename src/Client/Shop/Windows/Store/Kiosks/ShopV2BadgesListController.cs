/*
 * Divides the packs between single badges, which the base list shows, and a carousel for the rest.
 * ShowPacks first counts the places that others take, then cuts the list in two.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>Badges in a few places, which they share with those of top-up offers. What doesn't fit takes turns in the last.</summary>
public sealed class ShopV2BadgesListController : ShopV2PacksListController
{
    [Authored] private ShopV2BadgePacksCarouselController _carouselController;
    [Authored] private int _maxSinglePacks = 3;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _carouselController.Init(manager);
    }

    public override void OnHide()
    {
        _carouselController.Hide();
        base.OnHide();
    }

    protected override void ShowPacks(List<ShopV2PackModel> packs, Func<ShopV2PackModel, ShopV2AnalyticsContext> createContext)
    {
        var others = Manager.RunningPlayer.TopUpOffers.GetActiveViewOffers().Count
            + (GlobalMapClanChallengePvPBadgeController.IsShown(Manager) ? 1 : 0);
        var overflow = others + packs.Count - _maxSinglePacks;
        // The carousel needs a place too, hence one less. With 3 places, 1 taken and 4 packs, the
        // overflow is 2, so 1 pack stands alone and 3 take turns.
        var singles = overflow > 0 ? Math.Max(0, packs.Count - overflow - 1) : packs.Count;
        base.ShowPacks(packs[..singles], createContext);
        // Without overflow this list is empty, and the carousel hides itself.
        _carouselController.Setup(packs[singles..], createContext);
    }
}
