/*
 * Takes every window visit through the same checks: leaks, layout, reach by keys and random input.
 * Visits supplies the list, and each test opens the windows itself and gathers faults in a list,
 * so that one run names all the windows that fail; only the random test stops at the first.
 * Surface picks the part of the scene that takes input at the moment and is null when no window is
 * open. All visits of a test share one session, so whatever a window leaves behind is carried into
 * the next.
 */
using System.Text.RegularExpressions;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Ui;

/// <summary>What holds for all windows. They are found by themselves, so a new one is covered once the game knows it.</summary>
public sealed class EveryWindowTests
{
    [Fact]
    public void OpeningAndClosingFiftyTimesLeavesNothingBehind()
    {
        using var play = PlaySession.InMidGame();
        var census = new ListenerCensus(play);
        var visits = Visits(play);
        // Two cycles before the first count let each window create what it makes once and keeps,
        // which would otherwise look like a leak.
        visits.ForEach(visit => Cycle(play, visit, times: 2));

        var leaks = new List<string>();
        var before = (Objects: CountObjects(play), Listeners: census.Take());
        foreach (var visit in visits)
        {
            // One object left behind in each of the 50 cycles adds up to 50 and is reported; a
            // list that gained three rows stays far below that.
            Cycle(play, visit, times: 50);
            var after = (Objects: CountObjects(play), Listeners: census.Take());

            // Lists may have grown by a row, since the world goes on; a leak grows with every cycle.
            if (after.Objects - before.Objects >= 50)
                leaks.Add($"{visit.Name}: {after.Objects - before.Objects} more objects");
            // Listeners have the lower limit of 25, so one that stays in every second cycle is
            // found too. A key that wasn't there before counts from 0.
            leaks.AddRange(after.Listeners.Where(count => count.Value - before.Listeners.GetValueOrDefault(count.Key) >= 25)
                .Select(count => $"{visit.Name}: {count.Value} of {count.Key}"));
            // Moving the baseline on charges growth to the window that caused it and not to those
            // visited after it.
            before = after;
        }

        Assert.True(leaks.Count == 0, string.Join('\n', leaks));
        // Windows may block the battle controls or pause the engine while open; after all the
        // cycles neither may remain.
        Assert.True(play.Battle.BattleUiController.IsInteractible);
        Assert.False(play.Game.Engine!.IsPaused);
    }

    [Fact]
    public void TheCensusSeesAListenerThatStays()
    {
        using var play = PlaySession.AtHome();
        var census = new ListenerCensus(play);
        var before = census.Take();

        // A leak made on purpose: without this test, a census that overlooked listeners would let
        // the leak test pass for nothing.
        play.Player.Pets.Pets.PetListChanged += play.Game.DialogsManager.CloseAllDialogs;

        // Except compares name and count together, so a listener whose count rose from 1 to 2 is
        // left over as well as a new one.
        Assert.Contains("PetListChanged", Assert.Single(census.Take().Except(before)).Key);
    }

    /// <summary>
    /// With a height of 1080 the widths give the shapes 4:3, 16:9 and 21:9.
    /// </summary>
    [Theory]
    [InlineData("en", 1440)]
    [InlineData("en", 1920)]
    [InlineData("en", 2520)]
    [InlineData("ru", 1440)]
    [InlineData("ar", 1920)]
    public void ItFitsTheScreen(string language, int width)
    {
        using var play = PlaySession.InMidGame(options: new() { Width = width, Height = 1080, Language = Language.Find(language)! });
        // Begins two units outside the corner and is larger than the screen, so that a part that
        // only just crosses the edge isn't reported.
        var screen = new Area(new Vector2(-2), play.Stage.Screen.Size + new Vector2(4));
        var faults = new List<string>();
        foreach (var visit in Visits(play))
        {
            visit.Open(play);
            var window = Surface(play) ?? throw new PlayException($"{visit.Name} didn't open.");
            var parts = window.Down<Component>().Where(static part => part is Selectable or Text { Value.Length: > 0, Enabled: true });
            foreach (var part in parts.Where(static part => IsSeen(part.Owner)))
            {
                var area = ((Rect)part.Transform).ScreenArea();
                // Parts under a mask may lie outside, since the mask cuts them off, as in a
                // scrolled list.
                if (part.Owner.Up<Mask>() is null && !(screen.Contains(area.Min) && screen.Contains(area.Max)))
                    faults.Add($"{visit.Name}: {part.Owner.Path} is off the screen");
                // More than one page while the first is shown means that the text didn't fit its
                // box.
                if (part is Text { Page: 0, PageCount: > 1 } text)
                    faults.Add($"{visit.Name}: no room for '{text.Value}'");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void KeysReachEveryControl()
    {
        using var play = PlaySession.InMidGame();
        var faults = new List<string>();
        foreach (var visit in Visits(play))
        {
            visit.Open(play);
            var controls = Surface(play)!.Down<Selectable>()
                .FindAll(static control => control is { IsInteractable: true, Navigation: NavigationMode.Automatic });
            // Gives the search a selected control to begin with; Reachable follows the moves from
            // whatever is selected.
            play.Press(PadButton.Down);
            if (controls.Count == 0)
                continue;
            var reached = Reachable(play);

            // Selecting may change what a window shows.
            faults.AddRange(controls.Where(control => control.IsInteractable && !reached.Contains(control.Owner))
                .Select(control => $"{visit.Name}: {control.Owner.Path}"));
        }

        Assert.True(faults.Count == 0, "Out of reach:\n" + string.Join('\n', faults));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void RandomClicksAndKeysLogNoError(int seed)
    {
        using var play = PlaySession.InMidGame();
        // The seed is part of the test case, so that a failing case can be run again with the same
        // one.
        var hands = new RandomHands(play, seed);
        foreach (var visit in Visits(play))
        {
            try
            {
                for (var round = 0; round < 4; round++)
                {
                    WindowVisit.CloseAll(play);
                    visit.Open(play.UntilPlaying());
                    // A click may close the window, and then Surface is null and the round ends
                    // early. A visit therefore gets at most 4 times 15 actions.
                    for (var step = 0; step < 15 && Surface(play) is { } window; step++)
                        hands.Act(window);
                }
            }
            catch (PlayException error)
            {
                // Only the last eight actions are named, as those most likely led to the error.
                Assert.Fail($"In {visit.Name}, after {string.Join(", ", hands.Done.TakeLast(8))}:\n{error.Message}");
            }
        }
    }

    /// <summary>All visits, or while working on some windows those whose name matches MURVEL_WINDOWS.</summary>
    private static List<WindowVisit> Visits(PlaySession play) =>
        WindowVisit.All(play).FindAll(visit => Regex.IsMatch(visit.Name, Environment.GetEnvironmentVariable("MURVEL_WINDOWS") ?? ""));

    /// <summary>What takes input: the topmost pop-up, or the fullscreen window with the panels around it.</summary>
    private static SceneObject? Surface(PlaySession play) =>
        play.TopWindow is null ? null : play.Game.GamepadManager.GamepadNavigation.ContextRoot;

    /// <summary>
    /// Hidden means that the node or any ancestor has a canvas group with an alpha of exactly 0; a
    /// faint one still counts as seen.
    /// </summary>
    private static bool IsSeen(SceneObject? node) => node is null || (node.Get<CanvasGroup>() is not { Alpha: 0 } && IsSeen(node.Parent));

    private static void Cycle(PlaySession play, WindowVisit visit, int times)
    {
        for (var i = 0; i < times; i++)
        {
            visit.Show(play);
            play.Frames();
            WindowVisit.CloseAll(play);
        }

        // Lets two more frames pass before the caller counts, so that work put off to a later
        // frame can finish.
        play.Frames(2);
    }

    private static int CountObjects(PlaySession play)
    {
        // Dialogs are counted separately, from the owner of their manager.
        return Count(play.Game.Owner) + Count(play.Game.DialogsManager.Owner);

        // Voices come and go with the sounds.
        int Count(SceneObject node) => node == play.Game.SoundManager.Owner ? 0 : 1 + node.Children.Sum(Count);
    }

    /// <summary>
    /// Follows all directions from each control until nothing new turns up. Add returns false for a
    /// control already met, which ends loops between neighbours. The search really moves the
    /// selection, so it is somewhere else afterwards, and windows that react to it may have
    /// changed. With nothing selected at the start the result is empty.
    /// </summary>
    private static HashSet<SceneObject> Reachable(PlaySession play)
    {
        var ui = play.Stage.Ui;
        var reached = new HashSet<SceneObject>();
        var open = new Stack<SceneObject?>([ui.Selected]);
        while (open.TryPop(out var from))
        {
            if (from is null || !reached.Add(from))
                continue;
            foreach (var direction in Enum.GetValues<MoveDirection>())
            {
                ui.Move(from, direction);
                open.Push(ui.Selected);
            }
        }

        return reached;
    }
}
