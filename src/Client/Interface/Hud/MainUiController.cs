/*
 * Runs the life of a location's HUD. OnInit initialises the parts of the container in a fixed
 * order and records them in a list, which OnDispose walks to take them down; in between, OnUpdate
 * drives five of them by hand. Three switches work independently of each other: SetVisible for the
 * HUD as a whole, SetInteractible for input, and SetTutorialEnabledUi for single parts. The last
 * one only gives or withdraws permission, so an allowed part still stays hidden while it has
 * nothing to show.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The root of a location's HUD: it brings its parts up, shows, hides and drives them, and takes them down.</summary>
public sealed class MainUiController : BattleHudPart
{
    /// <summary>
    /// Holds what OnDispose has to take down, in order of start. Bring adds to it; a part
    /// initialised directly must be added by hand, and only the offers kiosk is disposed of
    /// separately.
    /// </summary>
    private readonly List<HudPart> _parts = [];

    /// <summary>Switches all buttons off together.</summary>
    [Authored] private CanvasGroup _controls;

    [Authored] public MainUiContainer Container { get; private set; }

    /// <summary>
    /// With isVisible true and tutorialEnabledOtherUi false, the HUD shows but weather and both
    /// invasion parts stay hidden.
    /// </summary>
    public void SetVisible(bool isVisible, bool tutorialEnabledOtherUi)
    {
        Container.RootGo.SetActive(isVisible);
        Container.QuickLootController.SetVisible(isVisible);
        Container.NotifyHud.SetVisible(isVisible);
        Container.WeatherHudButtonController.SetVisible(isVisible && tutorialEnabledOtherUi);
        Container.InvasionHudIcon.SetVisible(isVisible && tutorialEnabledOtherUi);
        Container.InvasionSideWidget.SetVisible(isVisible && tutorialEnabledOtherUi);
        Container.PocketPetGroupController.SetVisible(isVisible);
        // Runs on each call with true, even if the HUD was visible already.
        if (isVisible)
            Container.HealthController.ResetToDefault();
    }

    /// <summary>
    /// Leaves visibility alone: the HUD stays in sight but takes no input.
    /// </summary>
    public void SetInteractible(bool interactible)
    {
        _controls.Interactable = interactible;
        // Switching these off also ends a press that is held.
        Container.UseController.Enabled = Container.AttackController.Enabled = Container.CatchBallButtonController.Enabled = interactible;
    }

    /// <summary>Shows only what the player has been taught so far.</summary>
    public void SetTutorialEnabledUi(TutorialUiSwitches allowed)
    {
        // A part that isn't named below keeps the permission that HudPart starts with, which is
        // true.
        var hud = Container;
        Allow(allowed.UseButton, hud.UseController);
        Allow(allowed.AttackButton, hud.AttackController);
        Allow(allowed.QuickButtons, hud.QuickButtonController1, hud.QuickButtonController2);
        Allow(allowed.EnemyHealth, hud.EnemyHealthBarsController);
        Allow(allowed.PlayerHealth, hud.HealthController, hud.ExperienceController);
        Allow(allowed.InventoryButton, hud.StatsHudButton);
        Allow(allowed.OtherUi, hud.VipStatus, hud.VipPutAllButtonController, hud.NewsHudButton, hud.ConnectionController,
            hud.CompleteChapterWidget, hud.AIChatBattleUiController);
        Allow(allowed.MiniMap, hud.MinimapController);
        Allow(allowed.Shop, hud.ShopV2HudButton);
        Allow(allowed.Builder, hud.BuilderButtonContoller);
        Allow(allowed.Murdice, hud.CatchBallButtonController);
        Allow(allowed.Murvel, hud.PocketPetGroupController);
        Allow(allowed.Vault, hud.PetConsoleHudButton);
        Allow(allowed.CodexWidget, hud.CodexHudButtonController);
        Allow(allowed.WorkshopWidget, hud.WorkshopHudButton);
    }

    protected override void OnInit()
    {
        var hud = Container;
        // First, so that AttackController is handed a UseController that is already initialised.
        Bring(hud.UseController);
        hud.AttackController.Init(Manager, Battle, hud.UseController);
        // Bring can't pass the extra argument, so the part is recorded here; otherwise it would
        // never be disposed of.
        _parts.Add(hud.AttackController);
        Bring(hud.CatchBallButtonController, hud.BuilderButtonContoller, hud.HealthController, hud.EnemyHealthBarsController);
        Bring(hud.ExperienceController, hud.ExperiencePopupController, hud.DurabilityController);
        hud.QuickButtonController1.Init(Manager, Battle, "quick1");
        hud.QuickButtonController2.Init(Manager, Battle, "quick2");
        _parts.AddRange([hud.QuickButtonController1, hud.QuickButtonController2]);
        Bring(hud.BuffsUiController, hud.QuickLootController, hud.StatusBarController, hud.PocketPetGroupController);
        Bring(hud.StatsHudButton, hud.PetConsoleHudButton);
        // A null id stands for no offers in the location's HUD; the kiosk is initialised either
        // way.
        hud.OffersKiosk.Init(Manager, References.OfferSystem.ShowWidgetInBattleUi ? ShopV2KioskDescription.AreaOffersKioskId : null);
        hud.OffersKiosk.SetVisible(true);
        Bring(hud.ShopV2HudButton, hud.LeaderboardHudButton, hud.LaunchNotifications, hud.VipStatus, hud.VipPutAllButtonController);
        Bring(hud.NotifyHud, hud.ArenaHudLoader, hud.InvasionHudIcon, hud.InvasionSkipPreparationButton, hud.WeatherHudButtonController);
        Bring(hud.CodexHudButtonController, hud.WorkshopHudButton, hud.CompleteChapterWidget, hud.NewsHudButton, hud.RewardCalendarHudButton);
        Bring(hud.QuestBookHudWidget);

        Bring(hud.AutoUseController, hud.SneakController, hud.ReseedController, hud.EmotionsController, hud.PetAbilityButton, hud.PetWounded);
        Bring(hud.CraftHudButton, hud.WagonHudButton, hud.InvasionSideWidget, hud.DailyRewardsHudButton);
        Bring(hud.SpiritCaveNextWaveButton, hud.SpiritCaveCancelButton, hud.SpiritCaveScore);
        Bring(hud.SettingsController, hud.ConnectionController, hud.SaveFailController, hud.MinimapController, hud.AutoUseSettingsButton);
        Bring(hud.ClanSocialHudButton, hud.ClanBuildingsHudButton, hud.ChatHudButton, hud.DefenceOverviewButton, hud.ClanChallengeBadge);
        // Found by type, inactive ones included, so another one under this owner is brought up
        // without being named here.
        Bring([.. Owner.Down<MainUiLazyController>(inactive: true)]);
        Bring(hud.KeyAnswers);
    }

    protected override void OnDispose()
    {
        foreach (var part in _parts)
            part.Dispose();
        // Leaves the list empty for the next OnInit, which would otherwise add to parts already
        // disposed of.
        _parts.Clear();
        Container.OffersKiosk.Dispose();
    }

    protected override void OnUpdate()
    {
        // IsInited comes first because Battle is only handed over by Init.
        if (!IsInited || !Battle.IsPlaying)
            return;
        // The order is fixed, with use before attack, and all five stand still while the battle
        // isn't playing.
        Container.UseController.CallUpdate();
        Container.AttackController.CallUpdate();
        Container.AutoUseController.CallUpdate();
        Container.ReseedController.CallUpdate();
        Container.PetAbilityButton.CallUpdate();
    }

    private static void Allow(bool allowed, params ReadOnlySpan<HudPart> parts)
    {
        foreach (var part in parts)
            part.SetAllowed(allowed);
    }

    private void Bring(params ReadOnlySpan<HudPart> parts)
    {
        foreach (var part in parts)
        {
            // Parts of a battle need the Init that also takes Battle; the plain one would leave
            // them without it.
            if (part is BattleHudPart inBattle)
                inBattle.Init(Manager, Battle);
            else
                part.Init(Manager);
            // Recorded only after Init has returned, so a part whose Init throws isn't in the
            // list.
            _parts.Add(part);
        }
    }
}
