/*
 * Holds the references through which the HUD's template hands its parts to GlobalMainUiController,
 * which brings them up and takes them down. It has no logic of its own, and the setters are
 * private, so other classes can only read the parts. A further part needs a property here and also
 * a call in the controller's Init.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The parts of the world map's HUD, as its template has them.</summary>
public sealed class GlobalMainUiContainer : ControllerBase
{
    /// <summary>Switches all buttons off together.</summary>
    [Authored] public CanvasGroup Controls { get; private set; }

    [Authored] public SettingsController SettingsController { get; private set; }

    [Authored] public ConnectionController ConnectionController { get; private set; }

    [Authored] public SaveFailController SaveFailController { get; private set; }

    /// <summary>
    /// Beyond Init it needs a call to Show, and it is hidden again before it is disposed.
    /// </summary>
    [Authored] public CurrencyController CurrencyController { get; private set; }

    [Authored] public EnergyController EnergyController { get; private set; }

    [Authored] public FuelBarController FuelBarController { get; private set; }

    /// <summary>
    /// Its Init takes the camera drag besides the manager, so the controller calls it directly and
    /// disposes it by name.
    /// </summary>
    [Authored] public DestinationInfoController DestinationInfoController { get; private set; }

    [Authored] public TopUpBadgesListController TopUpBadgesListController { get; private set; }

    [Authored] public GlobalMapClanChallengePvPBadgeController ClanChallengeBadge { get; private set; }

    [Authored] public VipStatusController VipStatusController { get; private set; }

    /// <summary>
    /// Initialised with the id of the map's offers kiosk. It is the one part that the controller's
    /// SetVisible acts on.
    /// </summary>
    [Authored] public ShopV2KioskController ShopV2KioskController { get; private set; }

    [Authored] public LaunchNotificationsController LaunchNotifications { get; private set; }

    /// <summary>
    /// SetTutorialEnabledUi hands its flag to each of these as it is, so false switches them off.
    /// </summary>
    [Authored] public SceneObject[] TutorialDisabledRoots { get; private set; }

    /// <summary>
    /// Like the transport panel it is initialised without the manager, since it only follows the
    /// visibility of its own buttons.
    /// </summary>
    [Authored] public GlobalMapBottomPanelController BottomPanelController { get; private set; }

    [Authored] public GlobalMapTransportPanelController TransportPanelController { get; private set; }

    [Authored] public LeaderboardHudButtonController LeaderboardHudButton { get; private set; }

    [Authored] public DailyRewardsHudButtonController DailyRewardsHudButton { get; private set; }

    [Authored] public TransportHudButtonController TransportHudButton { get; private set; }

    [Authored] public WagonHudButtonController WagonHudButton { get; private set; }

    [Authored] public ClanSocialHudButtonController ClanSocialHudButton { get; private set; }

    [Authored] public ChatHudButtonController ChatHudButton { get; private set; }

    [Authored] public ShopV2HudButtonController ShopV2HudButton { get; private set; }

    [Authored] public CraftHudButtonController CraftHudButton { get; private set; }

    [Authored] public StatsHudButtonController StatsHudButton { get; private set; }
}
