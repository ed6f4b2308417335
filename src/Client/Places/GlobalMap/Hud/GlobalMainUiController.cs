/*
 * Starts the parts of the world map's HUD in a fixed order and ends them again. Parts that need
 * only the manager go through Bring, which also records them, while those with another way of
 * starting are called by name in both Init and Dispose. The remaining methods pass single switches
 * on to the container's parts.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The HUD of the world map: brings its parts up and takes them down.</summary>
public sealed class GlobalMainUiController : ControllerBase
{
    /// <summary>
    /// Filled by Bring. While it is empty Dispose returns at once, so a Dispose without Init, or a
    /// second one, does nothing.
    /// </summary>
    private readonly List<HudPart> _parts = [];

    [Authored] public GlobalMainUiContainer Container { get; private set; }

    public void Init(GameManager manager, CameraDrag cameraDrag)
    {
        var hud = Container;
        Bring(hud.SettingsController, hud.ConnectionController, hud.EnergyController, hud.FuelBarController);
        hud.CurrencyController.Init(manager);
        hud.CurrencyController.Show();
        hud.DestinationInfoController.Init(manager, cameraDrag);
        Bring(hud.TopUpBadgesListController);
        hud.ShopV2KioskController.Init(manager, ShopV2KioskDescription.GlobalMapOffersKioskId);
        Bring(hud.ClanChallengeBadge, hud.VipStatusController, hud.SaveFailController, hud.LaunchNotifications);
        Bring(hud.LeaderboardHudButton, hud.DailyRewardsHudButton, hud.TransportHudButton, hud.WagonHudButton, hud.ClanSocialHudButton);
        Bring(hud.ChatHudButton, hud.ShopV2HudButton, hud.CraftHudButton, hud.StatsHudButton);
        // Both panels look at their buttons' visibility during Init. A button brought up only
        // afterwards could reach them through its visibility event alone.
        hud.BottomPanelController.Init();
        hud.TransportPanelController.Init();

        void Bring(params ReadOnlySpan<HudPart> parts)
        {
            foreach (var part in parts)
            {
                part.Init(manager);
                _parts.Add(part);
            }
        }
    }

    public void Dispose()
    {
        if (_parts.Count == 0)
            return;
        // The panels stop listening before the recorded parts are disposed. In the other order, a
        // button that changed its visibility while being disposed would still make its panel
        // redraw.
        Container.BottomPanelController.Dispose();
        Container.TransportPanelController.Dispose();
        Container.DestinationInfoController.Dispose();
        Container.ShopV2KioskController.Dispose();
        Container.CurrencyController.Hide();
        Container.CurrencyController.Dispose();
        _parts.ForEach(static part => part.Dispose());
        _parts.Clear();
    }

    public void AfterLoadingScreenVanishes() => Container.LaunchNotifications.AfterLoadingScreenVanishes();

    public void SetVisible(bool visible) => Container.ShopV2KioskController.SetVisible(visible);

    public void SetInteractible(bool interactible) => Container.Controls.Interactable = interactible;

    public void SetTutorialEnabledUi(bool enabled)
    {
        foreach (var root in Container.TutorialDisabledRoots)
            root.SetActive(enabled);
    }
}
