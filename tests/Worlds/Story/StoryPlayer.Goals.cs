/*
 * Turns what the story asks for into the player's next act. Goals flattens active quest subjects
 * and story tasks into one list with the amounts still missing, and Pursue maps a goal's objective
 * type to the method of the class that serves it. These methods answer with a Move, and longer
 * jobs are chained with Then, so that a later step looks at the location after the travel before
 * it. DoChores handles upkeep that no goal asks for, and remembers in _isOnErrand that a chore is
 * under way.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Worlds.Story;

/// <content>What each kind of objective makes the player do.</content>
public abstract partial class StoryPlayer
{
    /// <summary>The quest that tells what is left to do after the story.</summary>
    public const string Epilogue = "mur_quest_epilogue";

    /// <summary>
    /// Set when a chore acted, so that DoChores goes on with it away from home; cleared once the
    /// chores have nothing more to do.
    /// </summary>
    private bool _isOnErrand;

    /// <summary>
    /// Missing is the remainder, not the full amount: a task with an Amount of 10 and a
    /// ProgressAmount of 4 yields 6. Quest subjects come before tasks, and the epilogue and diary
    /// quests are left out.
    /// </summary>
    private List<Goal> Goals() =>
    [
        .. from quest in World.QuestSystem.GetActiveQuests()
           where quest.Id != Epilogue && quest.Description.Category != QuestCategory.Diary
           from subject in quest.Subjects
           where subject.IsActive && !subject.IsComplete
           select new Goal(subject.Description.Id, subject.Description.Objective, subject.GetRequiredAmount() - subject.GetCurrentAmount()),
        .. from task in Story.AllTasks
           where task.IsActive
           select new Goal(task.Description.Id, task.Description.Objective, task.Description.Amount - task.ProgressAmount),
    ];

    /// <summary>
    /// The order of the arms matters where types overlap: a CollectStacksObjective that does not
    /// count stored items must match before the general one. It needs fresh items, so Gather gets
    /// the missing amount as an extra; Obtain gets the full amount, because it subtracts what is
    /// owned itself. Arms that read places[0] need an objective with at least one known place.
    /// </summary>
    private Move Pursue(Goal goal)
    {
        var places = Atlas.Instance.PlacesOf(goal.Objective.LocationIds);
        // An objective type without an arm throws instead of returning Locked, so a new type shows
        // up at once and not as a player who silently stands still.
        return goal.Objective switch
        {
            // What the post brings is learned in its own time.
            BattlepassHasLevelObjective or QuestCompleteObjective or WaitForTsObjective => Move.Locked,
            LearnRecipeObjective or BattlepassTaskCompletedObjective => Move.Locked,
            AddToCollectionSlotObjective => Move.Locked, // Comes with the building that another step asks for.
            VisitLocationObjective => GoTo(places[0]),
            FinishConversationObjective talk => Talk(References.Conversations[talk.ConversationId].AvatarView!, places),
            BehaviorDesignerObjective => WatchCutscene(goal.Id, places),
            InteractObjective use => Then(GoTo(places.Count > 0 ? places[0] : "home"), () =>
            {
                Operate(use.UseTargetId);
                return Did($"uses {use.UseTargetId}", 2 * WindowTime);
            }),
            GiveStacksObjective give => HandOver(give, goal.Missing, places[0]),
            UnlockTeleportObjective => UnlockTeleport(places[0]),
            LootObjectUnlockObjective loot => OpenChest(loot.LootObjectIds, places),
            GatherObjective gather => Gather(gather.Filter.StackIds?[0] ?? Berry, goal.Missing),
            CollectStacksObjective { AutocompleteHasInStorage: false } find => Gather(find.Filter.StackIds![0], goal.Missing),
            CollectStacksObjective collect => Obtain(collect.Filter.StackIds![0], collect.Amount),
            FinishCraftObjective craft => Make(craft.Recipe!, goal.Missing),
            EquipObjective equip => PutOn(equip.Filter.StackIds![0]),
            UseItemObjective => Then(Obtain(Berry, 1), () => Consume(Berry)),
            BuildObjective build => BuildAndSee(build),
            AddPetFoodObjective => FillFeeder(),
            IncubatorEggObjective or AddPetAmountObjective => Hatch(),
            GetPetWorkersObjective workers => Employ(workers),
            CatchObjective tame => Catch(tame.Filter.Avatars.AvatarIds, places),
            CodexRankUpObjective => Discover(),
            GetPetLevelObjective level => RaisePet(level.PetTargetLevel),
            PetLevelUpObjective => TrainAnyPet(),
            GetPetWithRankObjective or RankUpPetObjective => RankUpPet(),
            GetTokenObjective => RecyclePet(),
            LevelUpAbilityObjective => LearnMastery(),
            KillMobsObjective kill => Hunt(kill.Filter.Avatars.AvatarIds, places),
            DamageCursedNexusObjective or DestroyCursedNexusObjective => BreakBeacon(places),
            PlayerLevelObjective or DealSumDamageObjective => Train(),
            PetDealSumDamageObjective => TrainCompanion(),
            CanyonChallengeObjective or CanyonChallengeSumWavesObjective => FightInArena(goal.Objective.Amount),
            _ => throw Stuck($"Nobody taught the player {goal.Objective.GetType().Name}"),
        };
    }

    /// <summary>What a player does without being asked.</summary>
    /// <remarks>They begin at home; one that leads away is carried on there.</remarks>
    private Move DoChores()
    {
        // Chores start at home; away from it they run only to finish what an earlier call began,
        // or the player would leave a story goal halfway for them.
        if (!IsHome && !_isOnErrand)
            return Move.Ready;

        // Scaffolds and the pocket are seen to at home alone. Acting here returns before
        // _isOnErrand is touched, so an errand under way keeps its state.
        var housework = IsHome ? All(RaiseScaffolds, PocketCompanion) : Move.Ready;
        if (housework == Move.Acted)
            return housework;

        // GearUp needs no Optional around it, since it wraps each line of gear in one itself.
        var chores = All(Optional(EnlargeStores), GearUp, Optional(KeepFeederFilled), Optional(TendBerries), Optional(StayStrong));
        _isOnErrand = chores == Move.Acted;
        // Locked or Waiting becomes Ready here, so that a chore which can't go on never holds up
        // the story.
        return _isOnErrand ? Move.Acted : Move.Ready;
    }

    /// <summary>Creatures that attack on sight would see to the player's level in the scene.</summary>
    private Move StayStrong() => Level < 8 ? Move.Ready : All(
        Optional(() => Build(References.Buildings[$"mur_building_workshop_healworkbench_{(Level - 6) / 20 + 1}"])),
        Optional(() => PackTonics(3)),
        () => Player.Level < Level - 4 ? Train() : Move.Ready);

    /// <summary>A need that holds nothing else up when it can't be met yet.</summary>
    private static Func<Move> Optional(Func<Move> need) => () => need() == Move.Acted ? Move.Acted : Move.Ready;

    /// <param name="places">Empty for a call over the wireless.</param>
    private Move Talk(AvatarViewDescription speaker, List<string> places) => places.Count == 0 ? Listen(speaker) : Then(GoTo(places[0]), () =>
    {
        // Looked up inside the continuation, because Location must be the one the player has
        // arrived in. The match is by AvatarView, whereas HandOver matches by AvatarId.
        var npc = Location.Characters.GetValues().FirstOrDefault(character => character.AvatarView == speaker)
            ?? throw Stuck($"{speaker.Id} isn't here");
        TalkTo(npc);
        return Did($"talks to {speaker.Id}", 25);
    });

    /// <summary>
    /// Needs no travel and no character in the location, unlike the talk face to face.
    /// </summary>
    private Move Listen(AvatarViewDescription speaker)
    {
        HearCall(speaker);
        return Did($"hears {speaker.Id}", 12);
    }

    /// <param name="places">Empty for what is said wherever the player is.</param>
    private Move WatchCutscene(string stepId, List<string> places) => Then(places.Count == 0 ? Move.Ready : GoTo(places[0]), () =>
    {
        Watch(stepId);
        return Did("watches a cutscene", 24);
    });

    private Move HandOver(GiveStacksObjective give, int amount, string place) => Then(
        Obtain(give.Stack.Id, amount - Hero.Equip.StackAmount(give.Stack.Id)), () =>
    {
        // Carry gets the full amount again, not the shortfall, since it compares with what the
        // player has on them and goes home if that is too little.
        Carry(new Dictionary<string, int> { [give.Stack.Id] = amount }, place);
        var npc = Location.Characters.GetValues().FirstOrDefault(character => character.AvatarId == give.UseTargetId)
            ?? throw Stuck($"{give.UseTargetId} isn't here");
        GiveTo(npc);
        return Did($"gives {give.Stack.Id}");
    });

    /// <summary>A building counts in the location where it stands.</summary>
    private Move BuildAndSee(BuildObjective build) => Then(Build(build.Building, build.Amount), () => GoTo(PlaceOf(build.Building)));

    /// <summary>
    /// Other objectives make the cast null, which equals no item id, so they need no separate
    /// check.
    /// </summary>
    private bool IsPromised(string item) => Goals().Exists(goal => (goal.Objective as GiveStacksObjective)?.Stack.Id == item);

    /// <summary>
    /// Missing is what remains when the list is built; the full amount stays in Objective.Amount.
    /// The record is a snapshot, so Goals has to be called again after progress.
    /// </summary>
    private sealed record Goal(string Id, Objective Objective, int Missing);
}
