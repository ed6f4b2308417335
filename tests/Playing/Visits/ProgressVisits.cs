/*
 * Opens the windows of the player's progress: battlepass, quest book, diary, achievements and the
 * report on time spent away. Some visits only open a dialog context, while others first change the
 * live models so that the window has something to show. Season supplies the one season pass that
 * the level, bundle and double offer visits work on, and Report feeds both forms of the welcome
 * back window. Changes to the season stay in the session, so later visits see them.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Platform.Pools;
using Murvel.Shared.Data;

namespace Murvel.Playing.Visits;

/// <summary>The quest book, the passes, the achievements and the report of an absence.</summary>
internal static class ProgressVisits
{
    /// <summary>
    /// Looks the pass up by a fixed key, so the loaded data must hold a pass of that name.
    /// </summary>
    private static BattlepassModel Season(PlaySession play) => play.World.BattlepassSystem.Battlepasses.Battlepasses["season_battlepass"];

    [Visit("battlepass")]
    private static void Story(PlaySession play) => play.Open(new BattlepassDialogContext());

    [Visit("battlepass.season")]
    private static void SeasonPass(PlaySession play)
    {
        var season = Season(play);
        // The level is only ever raised here: a season at level 1 goes to 3, while one at 5 stays
        // as it is.
        if (season.Level < 3)
            season.SetLevel(3, null);
        // Looks at the first task alone. If there is none, or it is not active, no other is tried;
        // otherwise its progress is set to the full amount that its description asks for.
        if (season.AllTasks.FirstOrDefault() is { IsActive: true } task)
            task.SetProgressAmount(task.Description.Amount);
        play.Open(new BattlepassDialogContext(season.Description.Id));
    }

    [Visit("battlepass.tier_end")]
    private static void TierEnd(PlaySession play) => play.Open(new BattlepassDialogContext(null, 59));

    [Visit("battlepass.quests")]
    private static void Quests(PlaySession play) => play.Open(new QuestBookDialogContext());

    [Visit("battlepass.diary")]
    private static void Diary(PlaySession play) => play.Open(new SettlerDiaryDialogContext());

    [Visit("battlepass_buy_level")]
    private static void Levels(PlaySession play) => play.Game.DialogsManager.Get<BattlepassBuyLevelDialog>()!.Show(Season(play));

    [Visit("battlepass_buy_level_rewards")]
    private static void Bundle(PlaySession play) => play.Game.DialogsManager.Get<BattlepassBuyLevelRewardsDialog>()!
        .Show(new BattlepassLevelBundle(play.Game, Season(play), play.References.ShopV2BattlepassLevelup["10"]));

    [Visit("battlepass_double_dialog")]
    private static void Offer(PlaySession play)
    {
        // The flag has to be set before the call below, which shows an offer that has been
        // requested.
        Season(play).RequestDoubleOfferDialogShow = true;
        BattlepassDoubleDialog.TryShowRequestedOffer(play.Game);
    }

    [Visit("achievements")]
    private static void Achievements(PlaySession play)
    {
        var (location, achievements) = (play.Battle.Location, play.Player.AchievementsSystem);
        // Marks the first opened achievement as shared, so the panel can show that state. A player
        // with no opened achievement gets the panel without it.
        if (achievements.GetAchievements().FirstOrDefault(static one => one.IsOpened) is { } earned)
            achievements.SharedAchievements.Add(earned);
        play.Open(new EncyclopediaDialogContext(
            AchievementsPanel.Id, location.Buildings.Get<PetodexBuildingModel>().FirstOrDefault(), location));
    }

    [Visit("welcome_back")]
    private static void WelcomeBack(PlaySession play)
    {
        // Keeps the recipes whose result is a known inventory stack, so that each id in the report
        // leads to an item that can be looked up.
        var recipes = play.References.Recipes.Values.Where(recipe => play.References.InventoryStacks.ContainsKey(recipe.ResultId)).ToList();
        play.Player.Afk.Wizard.PopulateTips();
        Report(play, new()
        {
            AfkTimeAmount = 8 * TimeSpan.SecondsPerHour,
            MinedRecipes = recipes.Where(static one => one.Id.EndsWith("_idle")).Take(4)
                .ToDictionary(one => one.Id, one => one.Id.Length * 7),
            CraftedRecipes = recipes.Take(12).ToDictionary(static one => one.Id, static one => one.Id.Length % 9 + 1),
            ConstructedBuildings = [play.Battle.Location.Buildings.Get<WorkbenchBuildingModel>().First().Description.Id],
        });
    }

    [Visit("welcome_back.empty")]
    private static void Idle(PlaySession play) => Report(play, new() { AfkTimeAmount = TimeSpan.SecondsPerHour });

    /// <summary>
    /// Sets the state before the window is shown. Lists that the caller leaves out keep their
    /// defaults, which is how the empty report is made.
    /// </summary>
    private static void Report(PlaySession play, AfkSimulationStateData state)
    {
        play.Player.Afk.WelcomeBack.SetState(state);
        play.Game.DialogsManager.Get<WelcomeBackDialog>()!.Show();
    }

    [Visit("auto_use_settings")]
    private static void AutoUse(PlaySession play) => play.Game.DialogsManager.Get<AutoUseSettingsDialog>()!.Show();
}
