/*
 * Gives the rest of the HUD code typed access to the parts that the template holds, and has no
 * behaviour of its own. MainUiController starts, shows, drives and disposes of parts through it,
 * and HudIntroductions reads it to hold buttons back and point lines at them. Being listed here
 * starts nothing: a new part also has to be brought up in MainUiController.OnInit, and named in
 * SetTutorialEnabledUi if the tutorial is to hide it.
 */
using Murvel.Client.Company;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The parts of the HUD, as its template has them.</summary>
public sealed class MainUiContainer : Component
{
    /// <summary>
    /// MainUiController.SetVisible switches it as a whole, and calls SetVisible on a few parts
    /// besides.
    /// </summary>
    [Authored] public SceneObject RootGo { get; private set; }

    /// <summary>
    /// Has to be initialised before AttackController, whose Init takes it as an argument.
    /// </summary>
    [Authored] public UseController UseController { get; private set; }

    /// <summary>
    /// Its Init needs UseController too, so it is started by hand and not through Bring.
    /// </summary>
    [Authored] public AttackController AttackController { get; private set; }

    /// <summary>
    /// Held back from a new player until a murvel that can be caught is within 14 metres and a die
    /// is equipped.
    /// </summary>
    [Authored] public CatchBallButtonController CatchBallButtonController { get; private set; }

    /// <summary>
    /// Differs from the second one only by the key "quick1" that its Init is given.
    /// </summary>
    [Authored] public QuickButtonController QuickButtonController1 { get; private set; }

    [Authored] public QuickButtonController QuickButtonController2 { get; private set; }

    /// <summary>
    /// Introduced after 150 gatherings in one sitting, or as soon as the first chapter is over.
    /// </summary>
    [Authored] public AutoUseController AutoUseController { get; private set; }

    [Authored] public SneakController SneakController { get; private set; }

    [Authored] public UseFieldsReseedController ReseedController { get; private set; }

    [Authored] public EmotionsController EmotionsController { get; private set; }

    /// <summary>
    /// While its IsSeen is true, the introduction to zooming waits.
    /// </summary>
    [Authored] public QuickLootController QuickLootController { get; private set; }

    /// <summary>
    /// Reset to its default whenever the HUD is made visible.
    /// </summary>
    [Authored] public PlayerHealthController HealthController { get; private set; }

    [Authored] public PetWoundedStateController PetWounded { get; private set; }

    [Authored] public EnemyHealthBarsController EnemyHealthBarsController { get; private set; }

    [Authored] public PlayerExperienceController ExperienceController { get; private set; }

    [Authored] public PlayerExperiencePopupController ExperiencePopupController { get; private set; }

    [Authored] public DurabilityController DurabilityController { get; private set; }

    [Authored] public BuffsUiController BuffsUiController { get; private set; }

    [Authored] public StatusBarController StatusBarController { get; private set; }

    [Authored] public PocketPetGroupHudController PocketPetGroupController { get; private set; }

    [Authored] public PetAbilityButtonController PetAbilityButton { get; private set; }

    [Authored] public BuilderButtonContoller BuilderButtonContoller { get; private set; }

    [Authored] public StatsHudButtonController StatsHudButton { get; private set; }

    [Authored] public CraftHudButtonController CraftHudButton { get; private set; }

    [Authored] public PetConsoleHudButtonController PetConsoleHudButton { get; private set; }

    /// <summary>
    /// Introduced at home with more than six workbenches, so the seventh brings it.
    /// </summary>
    [Authored] public WorkshopHudButtonController WorkshopHudButton { get; private set; }

    [Authored] public WagonHudButtonController WagonHudButton { get; private set; }

    [Authored] public CodexHudButtonController CodexHudButtonController { get; private set; }

    [Authored] public ShopV2HudButtonController ShopV2HudButton { get; private set; }

    [Authored] public LeaderboardHudButtonController LeaderboardHudButton { get; private set; }

    [Authored] public ClanSocialHudButtonController ClanSocialHudButton { get; private set; }

    [Authored] public ClanBuildingsHudButtonController ClanBuildingsHudButton { get; private set; }

    [Authored] public DefenceOverviewButtonContoller DefenceOverviewButton { get; private set; }

    [Authored] public ChatHudButtonController ChatHudButton { get; private set; }

    [Authored] public NewsHudButtonController NewsHudButton { get; private set; }

    /// <summary>
    /// Introduced at home once three quarters of the cells are taken, such as 30 of 40 (30 * 4
    /// &gt;= 40 * 3), and something can be put away.
    /// </summary>
    [Authored] public VipPutAllButtonController VipPutAllButtonController { get; private set; }

    /// <summary>
    /// Seen only if the HUD is visible and the tutorial allows the other UI, both passed to
    /// MainUiController.SetVisible.
    /// </summary>
    [Authored] public WeatherHudButtonController WeatherHudButtonController { get; private set; }

    [Authored] public InvasionHudIconController InvasionHudIcon { get; private set; }

    [Authored] public InvasionSideWidget InvasionSideWidget { get; private set; }
    [Authored] public InvasionSkipPreparationButtonController InvasionSkipPreparationButton { get; private set; }

    [Authored] public SpiritCaveNextWaveButtonController SpiritCaveNextWaveButton { get; private set; }

    [Authored] public SpiritCaveCancelButton SpiritCaveCancelButton { get; private set; }

    [Authored] public LadderSpiritCaveChallengeScoreController SpiritCaveScore { get; private set; }

    [Authored] public MinimapController MinimapController { get; private set; }
    [Authored] public AIChatBattleUiController AIChatBattleUiController { get; private set; }
    [Authored] public SettingsController SettingsController { get; private set; }

    /// <summary>
    /// Started and disposed of by name, since MainUiController doesn't keep it in its list of
    /// parts.
    /// </summary>
    [Authored] public ShopV2KioskController OffersKiosk { get; private set; }

    [Authored] public GlobalMapClanChallengePvPBadgeController ClanChallengeBadge { get; private set; }

    [Authored] public VipStatusController VipStatus { get; private set; }

    [Authored] public RewardCalendarHudButtonController RewardCalendarHudButton { get; private set; }

    [Authored] public DailyRewardsHudButtonController DailyRewardsHudButton { get; private set; }

    [Authored] public ConnectionController ConnectionController { get; private set; }

    [Authored] public SaveFailController SaveFailController { get; private set; }

    [Authored] public LaunchNotificationsController LaunchNotifications { get; private set; }

    [Authored] public NotifyHudController NotifyHud { get; private set; }

    [Authored] public QuestBookHudWidget QuestBookHudWidget { get; private set; }
    [Authored] public ArenaHudLoader ArenaHudLoader { get; private set; }
    [Authored] public QuestBookCompleteChapterHUDWidgetController CompleteChapterWidget { get; private set; }
    [Authored] public AutoUseSettingsButtonController AutoUseSettingsButton { get; private set; }
    /// <summary>
    /// Brought up last, when the other parts have been initialised.
    /// </summary>
    [Authored] public HudKeyAnswers KeyAnswers { get; private set; }
}
