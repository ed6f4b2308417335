using System.Numerics;
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;
using Murvel.Worlds.Story;

namespace Murvel.Client.Tests.Places;

/// <summary>
/// Goes through the story in its order, and does in the scene each step that needs a particular person or thing. Gathering, crafting and
/// the like are granted, and so are the walks, once the ground shows a way from the entrance.
/// </summary>
internal sealed class StoryWalk(PlaySession play)
{
    /// <summary>Metres beyond its own size within which a way has to end at a thing.</summary>
    private const float Reach = 1.5f;

    /// <summary>Metres from a thing at which the ground before it is still cleared, as nobody sees it yet.</summary>
    private const float OutOfSight = 25;

    /// <summary>Metres before the end of the line at which people press the use key.</summary>
    private static readonly float[] Stops = [0, 0.5f, 1];

    private readonly List<NavigationMapRouteDescription> _ways =
        [.. play.References.NavigationMapRoutes.Values.Where(static route => route.Id.Contains("_to_"))];

    private Vector3 _entrance = play.Character.Position;

    /// <summary>From here the next line leads on.</summary>
    private Vector3 _lastPlace = play.Character.Position;

    public List<string> Faults { get; } = [];

    /// <summary>The steps and tasks to which nothing led.</summary>
    public List<string> Lost { get; } = [];

    /// <summary>What the use key would have gathered in place of what the line led to.</summary>
    public List<string> Gathered { get; } = [];

    /// <summary>The ids of all that has answered.</summary>
    public List<string> Used { get; } = [];

    private BattlepassModel Story => play.World.BattlepassSystem.BattlepassStory.BattlepassModel;

    private ConversationController Talk => play.BattleUi.ConversationController;

    private List<Quest> Quests => [.. play.World.QuestSystem.GetActiveQuests().Where(static quest => !quest.Id.Contains("errand"))];

    public void Play()
    {
        // With its tools a player can gather whatever an arrow might point at.
        foreach (var tool in (string[])["mur_tools_drill_4", "mur_tools_pump_4"])
            play.Character.Equip.Add(play.NewStack(tool));
        for (var turn = 0; Quests.Count > 0 || Story.Level < StoryPlayer.LastLevel; turn++)
        {
            Assert.True(turn < 600, $"The story stands still at {string.Join(", ", Quests.Select(static quest => quest.Id))}.");
            Settle();
            if (Quests.SelectMany(static quest => quest.Subjects).FirstOrDefault(IsToDo) is { } step)
            {
                Note(step.Description.Id, step.Description.Objective, pinned => pinned.Pin(step.Quest, step));
                Do(step.Description.Id, step.Description.Objective, () => step.IsComplete);
                if (!step.IsComplete)
                    step.SetComplete();
            }
            else
            {
                foreach (var task in Story.AllTasks.Where(static task => task.IsActive).ToList())
                {
                    Note(task.Description.Id, task.Description.Objective, pinned => pinned.Pin(task));
                    Do(task.Description.Id, task.Description.Objective, () => !task.IsActive);
                    task.SetProgressAmount(task.Description.Amount);
                }

                Story.CollectAllTaskScores();
                play.Player.SettlerDiary.CollectRewards([], []);
            }
        }
    }

    /// <summary>Mends the bridges and teleports that no step has asked for, and tries the arena's altar.</summary>
    public void FinishLandmarks()
    {
        var buildings = play.References.Buildings.Values;
        foreach (var landmark in buildings.Where(static row => IsLandmark(row) && row is { NextTier: null, Tier: > 0 }))
        {
            // Some stand only in old saves.
            if (!Used.Contains(landmark.Id) && Atlas.Instance.PlacesOf(landmark.RootId).Count > 0)
                Try(landmark.Id, () => Build(landmark));
        }

        Try("arena", OpenAltar);
    }

    private static bool IsLandmark(BuildingDescription building) => building.SubType.StartsWith("mur_landmark_");

    /// <summary>
    /// Remembers a task for which neither an arrow nor a key shows the way. An invasion hides both, and a call comes by itself once
    /// nobody fights.
    /// </summary>
    private void Note(string id, Objective objective, Action<PinnedTaskModel> pin)
    {
        // Lessons show what is made in a window, people have a marker, and nobody can be pointed at before they are about.
        if (objective.CountsAt(play.Place.Id) && (id.StartsWith("story_", StringComparison.Ordinal) || objective is not
            (InteractObjective { UseTargetId: ['f', ..] } or LootObjectUnlockObjective or DamageCursedNexusObjective or DestroyCursedNexusObjective
                or UnlockTeleportObjective)))
            return;

        var pinned = play.World.BattlepassSystem.PinnedTask;
        pinned.SetPinAllowed(true);
        pin(pinned);
        if (pinned.GetTaskTrackingListeners().RouteListener is null)
            return; // A task of this kind is for whoever is in the right place.
        play.Frames(2);

        // It looks around every five seconds.
        for (var time = 0.0; !IsLed(); time += 0.5)
        {
            if (time > 12)
            {
                Lost.Add($"{id} ({objective.GetType().Name}) in {play.Place.Id}");
                return;
            }

            play.Pass(0.5);
        }

        bool IsLed() => objective is FinishConversationObjective { LocationIds.Count: 0 }
            || play.Battle.PlayerController.PinnedTaskBehaviour is { Followed.Count: > 0 }
            || play.BattleUi.TutorialUi.Compass.IsShown || !play.BattleUi.TaskPointers.IsVisible;
    }

    /// <summary>A step waits for the story pass if what it has to build, or to get past, isn't unlocked yet.</summary>
    private bool IsToDo(QuestSubjectModel step) => step is { IsActive: true, IsComplete: false } && step.Description.Objective switch
    {
        BattlepassHasLevelObjective or QuestCompleteObjective => false,
        BuildObjective build when IsLandmark(build.Building) => IsUnlocked(build.Building.Id),
        VisitLocationObjective visit => IsOpen(WayTo(visit.LocationIds[0])),
        _ => true,
    };

    private bool IsOpen(NavigationMapRouteDescription way) => way.Requirement?.Check(play.Player, play.World) != false
        && (!StoryPlayer.Obstacles.TryGetValue(way.Id, out var obstacle) || Used.Contains(obstacle));

    private bool IsUnlocked(string buildingId) => play.References.Recipes[buildingId].RequiredMinBpLevel <= Story.Level;

    private void Do(string id, Objective objective, Func<bool> isDone)
    {
        var place = objective.LocationIds.Count > 0 ? objective.LocationIds[0] : null;

        // It waits for the end of a fight.
        var callComesByItself = () => DriveOff();
        Action? act = objective switch
        {
            VisitLocationObjective => () => Enter(place!),
            FinishConversationObjective when place is null => callComesByItself,
            FinishConversationObjective talk =>
                () => Use(Person(place!, play.References.Conversations[talk.ConversationId].AvatarView!.Id)),
            GiveStacksObjective give => () => HandOver(give, place!),
            InteractObjective use when place is not null => () => Operate(use.UseTargetId, place),
            LootObjectUnlockObjective { LootObjectIds: [var chest, ..] } => () => Open(chest, isDone),
            BuildObjective build when IsLandmark(build.Building) => () => Build(build.Building),
            UnlockTeleportObjective => () => Build(TeleportAt(place!)),
            KillMobsObjective { Filter.Avatars.AvatarIds: [var boss] } when boss.Contains("_boss_") =>
                () => Beat(boss, place ?? LocationOf(boss)),
            _ => null,
        };
        if (act is null)
            return;

        Try(id, () =>
        {
            Act();
            // Who meets the player for the first time says hello before anything else.
            if (objective is FinishConversationObjective && !isDone())
                Act();
            play.Until(isDone, 3);
        });

        void Act()
        {
            act();
            // Whoever stands in a gate that has just opened leaves through it.
            play.Until(() => isDone() || (play.Game.BattleController is { IsPlaying: true } && Talk.IsActive), 12).UntilPlaying();
            Settle();
        }
    }

    private void Try(string id, Action act)
    {
        try
        {
            act();
            TestContext.Current.TestOutputHelper?.WriteLine($"{id}: {Used.LastOrDefault()}");
        }
        catch (PlayException fault)
        {
            Faults.Add($"{id} in {play.Place.Id}: level {Story.Level}: {fault.Message.Split("\nThe log ends")[0]}");
            TestContext.Current.TestOutputHelper?.WriteLine(Faults[^1]);
            play.Picture(id);
        }
    }

    private void GoTo(string locationId)
    {
        if (play.Place.Description.Id == locationId)
            return;
        RepelRaid();
        Arrive(it => it.Travel(WayTo(locationId).Id));
    }

    /// <summary>The story's way comes first in the table.</summary>
    private NavigationMapRouteDescription WayTo(string locationId) => _ways.First(way => way.GetTargetLocation().Id == locationId);

    private string LocationOf(string id) => _ways.First(way => Atlas.To(way) == Atlas.Instance.PlacesOf(id)[0]).GetTargetLocation().Id;

    private void Arrive(Action<PlaySession> travel)
    {
        play.FrameEnded += CloseGreeting;
        travel(play);
        play.FrameEnded -= CloseGreeting;
        _entrance = _lastPlace = play.Character.Position;
        Settle();
    }

    /// <summary>Some messages hold a location back until they are read.</summary>
    private void CloseGreeting()
    {
        if (play.Game.BattleController is not { IsPlaying: true })
            (play.TopWindow as ModalDialogController)?.Hide();
    }

    /// <summary>By the exit of the location before it.</summary>
    private void Enter(string locationId)
    {
        var way = WayTo(locationId);

        // A hidden way shows to whoever comes back.
        if (way.HideForFailedPlayerRequirement)
            GoTo("home");
        GoTo(_ways.First(before => Atlas.To(before) == Atlas.From(way)).GetTargetLocation().Id);
        var exit = play.Exit(way.Id);
        Approach(exit, way.Id);

        // Right after a call an exit takes no press from whoever stands still.
        play.Steer(exit.Transform.Position - play.Character.Position).Frames(2).Steer(Vector3.Zero);
        Arrive(it => it.UntilArrived(static hands =>
        {
            // An offer on the way out holds the player back once.
            if (hands.Press(Key.E).Pass(0.3).TopWindow is null)
                return;
            WindowVisit.CloseAll(hands);
            hands.Press(Key.E);
        }));
        Used.Add(way.Id);
    }

    private GameCharacterController Person(string locationId, string avatarId)
    {
        GoTo(locationId);
        if (Find() is null)
        {
            foreach (var cell in play.Place.Live?.LiveCells.LiveCellList ?? [])
                play.Place.Live!.HeatUpLiveCell(cell);
        }

        var person = Find() ?? throw new PlayException($"{avatarId} isn't there.");
        play.PutAt(person.Position + 4 * Vector3.UnitZ).Until(() => play.Battle.Characters.ContainsKey(person), 3);
        return play.Battle.Characters[person];

        CharacterModel? Find() => play.Place.Characters.GetValues().FirstOrDefault(one => one.AvatarId == avatarId);
    }

    private void HandOver(GiveStacksObjective give, string place)
    {
        var person = Person(place, give.UseTargetId);
        play.Bag.ClearCells();
        play.Bag.Add(play.NewStack(give.Stack.Id, give.Amount));
        Use(person);
    }

    private void Operate(string id, string place)
    {
        if (id.StartsWith("mur_npc_"))
        {
            Use(Person(place, id));
            return;
        }

        GoTo(place);
        Use(play.Battle.LocationController.UseTargets.Find(thing => thing.UseTargetId == id) ?? throw new PlayException($"{id} isn't there."));
        play.Pass(0.5);
        WaitForFlight();
    }

    /// <param name="isDone">A crate has no window.</param>
    private void Open(string chestId, Func<bool> isDone)
    {
        GoTo(LocationOf(chestId));
        var chest = play.Place.LootObjects.GetValues().Where(one => one.Description.Id == chestId && !one.UnlockModel.State)
            .OrderByDescending(one => WayEnd(one.Position) is { } end && end.IsInRangeXZ(one.Position, 5))
            .ThenBy(one => Vector3.Distance(one.Position, play.Character.Position)).FirstOrDefault()
            ?? throw new PlayException($"{chestId} isn't there.");

        // Heaps of wood and scrap that the player hacks through.
        foreach (var wall in play.Place.ResourceObjects.ToList().Where(static one => one.Description.Id.Contains("_wall")))
            play.Place.RemoveLocationObject(wall);
        play.Pass(0.5);
        if (chest.Sealed)
        {
            DriveOff();
            play.PutAt(chest.Position + 4 * Vector3.UnitZ).Until(() => !chest.Sealed, 8);
        }

        Use(play.Battle.LocationController.FindLootObject(chest)!);
        play.Until(() => play.TopWindow is LootDialog || isDone(), 12);
    }

    private BuildingDescription TeleportAt(string locationId) =>
        play.References.Buildings.Values.First(row => row.Type == "teleport" && IsLandmark(row) && LocationOf(row.RootId) == locationId);

    private void Build(BuildingDescription goal)
    {
        GoTo(LocationOf(goal.RootId));
        while (Standing() is var site && site.Description.Tier < goal.Tier)
        {
            // A fuse burns by itself.
            if (!site.IsUnderConstruction())
                Supply(site);
            play.Until(() => Standing() != site, 20).Pass(1);
            Settle();
        }

        if (goal.Type == "teleport")
        {
            Use(play.Battle.LocationController.Teleports.Single(pad => pad.UseTargetId == goal.Id));
            play.Until(() => play.TopWindow is not null, 5);
        }

        Used.Add(goal.Id);

        BuildingModel Standing() => play.Place.Buildings.Values.Single(one => one.Description.RootId == goal.RootId);
    }

    private void Supply(BuildingModel site)
    {
        play.Bag.ClearCells();
        foreach (var (item, amount) in site.Description.UpgradeRecipe?.Ingredients ?? new Dictionary<string, int>())
            play.Bag.Add(play.NewStack(item, amount));
        Use(play.Builder.GetBuildingController(site)!);
        if (site.Collection is not null)
            Fill(site);
    }

    private void Fill(BuildingModel site)
    {
        play.Until(() => play.TopWindow is not null, 5).Pass(0.5).Picture(site.Description.Id);
        foreach (var id in (string[])["ui_collection_put_all_button", "ui_collection_finalize_button"])
        {
            if (play.All<TutorialUiHighlight>().Find(control => control.TutorialUiId == id) is { } button)
                play.Click(button).Pass(0.5);
        }
    }

    private void Beat(string bossId, string place)
    {
        var boss = Person(place, bossId);
        DriveOff(but: boss.Model);
        RequireWay(boss.Model.Position, boss.Model.Radius + Reach, bossId);
        play.Character.Immortal.SetImmortalBehavior(false);
        play.Character.Stats.Health.FullHeal(notify: false);
        play.HoldUntil(Key.F, () => boss.Model.LastHit.Attacker == play.Character, 8).Picture(bossId);
        // It may have an entrance first, which its fall would leave standing.
        WaitForFlight();
        boss.Model.Stats.Health.Kill();
        Used.Add(bossId);
    }

    private void OpenAltar()
    {
        Enter("mur_loc_special_arena");
        Use(play.All<CanyonChallengeAltarController>().Single());
        play.Until(() => play.TopWindow is not null, 5);
    }

    private void Use(IUseTargetController thing)
    {
        var id = thing.UseTargetId ?? thing.ControllerTag!;
        do
        {
            Approach(thing, id);
            WaitForFlight();
        }
        while (Talk.IsActive || play.TopWindow is not null); // Someone began to speak meanwhile, and would have got the key.

        play.Press(Key.E);
        Used.Add(id);
    }

    /// <summary>Some valleys are seen from above at the first visit, and so is whatever a telescope shows.</summary>
    private void WaitForFlight()
    {
        play.Pass(0.5);
        for (var seconds = 0; play.All<CutsceneObjectController>().Count > 0; seconds++)
        {
            Assert.True(seconds < 60, $"A cutscene never ends: {play.All<CutsceneObjectController>()[0].Owner.Name}");
            Settle();
            play.Pass(1);
        }
    }

    /// <summary>Ends at a side of it to which a way leads from the entrance, and from which it is the target of the use key.</summary>
    private void Approach(IUseTargetController thing, string id)
    {
        // What a new level brings comes a little later, and would take the use key, which also rests after a talk.
        for (play.Pass(2); Talk.IsActive; play.Pass(2))
            Settle();
        Settle();
        RepelRaid();
        DriveOff();
        var isReached = false;
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            var from = thing.GetOrigin().Position + Vector3.Transform(8 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0));
            var side = thing.EntryPointContainer!.GetInteractionPoint(from);
            if (WayEnd(side) is not { } end || !end.IsInRangeXZ(side, Reach))
                continue;

            isReached = true;
            if (play.PutAt(end).Targets.UseTarget != thing)
                continue;

            FollowLine(thing, id);
            play.PutAt(end);
            return;
        }

        throw new PlayException(
            isReached ? $"{id} is never the target; {play.Targets.UseTarget?.UseTargetId} is." : NoWay(id, thing.GetOrigin().Position));
    }

    /// <summary>Comes from the last place along the line on the ground, and stops before its end as people do.</summary>
    private void FollowLine(IUseTargetController thing, string id)
    {
        var (paths, goal) = (play.Game.PathfindingManager, thing.GetOrigin().Position);
        var from = paths.SnapOnNavMesh(_lastPlace);
        _lastPlace = play.Character.Position;
        if (paths.CalculatePathNoAllocExpensive(from, paths.PointOnNavMesh(from, goal)) is not [.., var corner, var end] || !end.IsInRangeXZ(goal, Reach))
            return;
        foreach (var before in Stops)
        {
            if (Nearer(before) is null)
                continue;

            // This walk jumps to places. Whoever comes on foot finds their ground cleared.
            play.PutAt(paths.SnapOnNavMesh(end.MoveTowards(from, OutOfSight))).Pass(1.5);
            if (Nearer(before) is { } other)
                Gathered.Add($"{id} in {play.Place.Id} at {goal}: {before} m before it, {other.UseTargetId} at {other.GetOrigin().Position} is nearer.");
        }

        LocationResourceController? Nearer(float before) =>
            play.PutAt(end.MoveTowards(corner, before)).Targets.UseTarget as LocationResourceController;
    }

    private string NoWay(string id, Vector3 place) => $"No way leads to {id} at {place}: from {_entrance} it ends at {WayEnd(place)}.";

    private void RequireWay(Vector3 place, float within, string id)
    {
        if (WayEnd(place) is not { } end || !end.IsInRangeXZ(place, within))
            throw new PlayException(NoWay(id, place));
        play.PutAt(end);
    }

    private Vector3? WayEnd(Vector3 place)
    {
        var paths = play.Game.PathfindingManager;
        play.Battle.NavMeshGridIntegrator.UpdateNavMeshNow();
        var corners = paths.CalculatePathNoAllocExpensive(paths.SnapOnNavMesh(_entrance), paths.SnapOnNavMesh(place));
        return corners is [.., var end] ? end : null;
    }

    /// <summary>A raid on the home holds the player there until it is over, and nothing can be used meanwhile.</summary>
    private void RepelRaid()
    {
        if (!play.Player.Invasion.CheckProcessing())
            return;
        foreach (var raider in play.Invade())
            raider.Stats.Health.Kill();
        play.Until(() => play.TopWindow is InvasionCompleteDialog, 20);
        Settle();
    }

    private void DriveOff(CharacterModel? but = null)
    {
        foreach (var creature in play.Place.Characters.GetValues().ToList())
        {
            if (creature != but && creature is { IsPlayer: false, IsPet: false }
                && creature.AvatarId.Split('_') is [_, "avatar", "murvel" or "machine", ..])
                play.Place.RemoveLocationObject(creature);
        }
    }

    /// <summary>Hears out whoever speaks, and closes all windows.</summary>
    private void Settle()
    {
        play.Character.Immortal.SetImmortalBehavior(true);
        for (var tries = 0; play.Frames(3).TopWindow is not null || Talk.IsActive; tries++)
        {
            Assert.True(tries < 100, $"{play.TopWindow?.DialogId ?? Talk.Current?.Id} never ends.");
            WindowVisit.CloseAll(play);
            if (Talk.IsActive)
                play.Press(Key.Enter).Pass(0.3);
        }
    }
}
