/*
 * Shows, for the selected route, a teleport button with its price, an advert button and a note
 * that says what is missing. Init must come before Show, as it supplies the manager and the
 * teleport controller. Show works everything out afresh from the map's state and starts no timer,
 * so the price and the cooldown are as of its last call. Clicks pass through WithRoute to the
 * controller, which does the paying.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The ways to teleport along the selected route, or what is missing for that.</summary>
public sealed class NavigationMapTeleportButtons : ControllerBase
{
    [Authored] private Text _note;
    [Authored] private Button _teleportButton;
    [Authored] private SceneObject _teleportPaidRoot;
    [Authored] private Text _teleportPrice;
    [Authored] private Button _teleportButtonForAds;

    /// <summary>While the next advert has to be waited for, how long still.</summary>
    [Authored] private Text _teleportForAdsLabel;

    private GameManager _manager = null!;
    private NavigationMapTeleportController _teleportController = null!;

    private NavigationMapModel Map => _manager.RunningPlayer.NavigationMap;

    public void Init(GameManager manager)
    {
        (_manager, _teleportController) = (manager, new NavigationMapTeleportController(manager));
        Listen(_teleportButton, nameof(Button.Clicked), () => WithRoute(_teleportController.Teleport));
        Listen(_teleportButtonForAds, nameof(Button.Clicked), () => WithRoute(_teleportController.StartTeleportForAds));
    }

    public void Show(GlobalMapLocationDescription location, NavigationMapRouteDescription? route)
    {
        var isUnlocked = Map.IsUnlocked(location, route);
        var (lockedTitle, lockedTerm) = route.IsBuildingTeleport()
            ? ("ui_navigation_map_teleport_button_disabled_tooltip_title", "ui_navigation_map_teleport_button_disabled_tooltip_description")
            : ("ui_location_popup_teleport_locked_title", "ui_location_popup_teleport_locked_description");
        var isOffered = Map.TeleportationMode && route is not null;
        // A locked teleport outranks the other cases. If it is unlocked, a null term hides the
        // note when teleporting is offered; otherwise a hint is shown.
        _note.Term = !isUnlocked ? lockedTerm : isOffered ? null : "ui_map_teleport_from_waystone";
        _note.Owner.SetActive(_note.Term is not null);

        var price = route is null ? 0 : _teleportController.PriceOf(route);
        _teleportButton.Owner.SetActive(isOffered);
        _teleportButton.SetBlocked(isUnlocked ? null : BlockedReasons.Join(lockedTitle, lockedTerm));
        _teleportPaidRoot.SetActive(price > 0);
        _teleportPrice.ShowNumber(price);

        var hasAds = Map.Description.AdsTeleport.AdPlacementId is [_, ..] placement && _manager.AdsManager.CheckEnable(placement);
        // An advert stands in for gold, so its button stays hidden for free teleports, where the
        // price is 0.
        _teleportButtonForAds.Owner.SetActive(isOffered && isUnlocked && price > 0 && hasAds);
        var canWatch = _teleportController.CanTeleportForAds(out var cooldown);
        // Whole seconds only: the cast cuts 59.7 down to 59.
        var time = TextHelper.ParsTime((int)cooldown, isShort: false);
        _teleportForAdsLabel.SetLocalizedText(canWatch ? "ui_button_shop_free_price".ToLocalized() : time);
        _teleportButtonForAds.SetBlocked(canWatch ? null : "ui_map_teleport_ad_cooldown".ToLocalized(time));
    }

    private void WithRoute(Action<NavigationMapRouteDescription> action)
    {
        // Reads the selection at the time of the click, not the route last given to Show; with
        // none selected the click does nothing.
        if (Map.SelectedRoute is { } route)
            action(route);
    }
}
