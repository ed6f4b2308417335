using System.Numerics;
using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Interface;

public sealed class FirstOfEveryWindowTests() : EveryWindowTests(0);

public sealed class SecondOfEveryWindowTests() : EveryWindowTests(1);

public sealed class ThirdOfEveryWindowTests() : EveryWindowTests(2);

public sealed class FourthOfEveryWindowTests() : EveryWindowTests(3);

/// <summary>
/// What holds for all windows. They are found by themselves, so a new one is covered once the game knows it. Only classes run in
/// parallel, so each of four takes a share of the visits.
/// </summary>
public abstract class EveryWindowTests
{
    private const int Shares = 4;

    /// <summary>Visits skip hours, and a raid would close the window that is looked at.</summary>
    private static readonly PlayOptions Peace = new()
    {
        Design = """
            { "invasion": { "is_feature_enabled": false }, "locations": { "home": { "personal_offer_suppressed": true } } }
            """,
    };

    /// <summary>While working on some windows: only the visits whose name matches, all in the first share.</summary>
    private static readonly string? Wanted = Environment.GetEnvironmentVariable("MURVEL_WINDOWS");

    private readonly int _share;

    protected EveryWindowTests(int share)
    {
        _share = share;
        Assert.SkipWhen(Wanted is not null && share > 0, "The first share has the chosen windows.");
    }

    [Fact]
    public void OpeningAndClosingFiftyTimesLeavesNothingBehind()
    {
        using var play = PlaySession.InMidGame(options: Peace).WithoutPersonalOffer();
        var census = new ListenerCensus(play);
        Check(play, visit => Cycle(play, visit, times: 2));

        var before = census.Take();
        Check(play, visit =>
        {
            // What a window showed last decides how many rows it keeps for the next time.
            Cycle(play, visit, times: 2);
            var objects = Math.Min(Grow(), Grow());
            var (was, now) = (before, census.Take());
            before = now;

            // Lists may have grown by a row, since the world goes on; a leak grows with every cycle.
            var leaks = now.Where(count => count.Value - was.GetValueOrDefault(count.Key) >= 25).Select(count => $"{count.Value} of {count.Key}");
            AssertNone(objects >= 23 ? leaks.Append($"{objects} more objects each time") : leaks);

            // A swarm of birds may come to the home meanwhile, but not twice.
            int Grow()
            {
                var objects = CountObjects(play);
                Cycle(play, visit, times: 24);
                return CountObjects(play) - objects;
            }
        });

        Assert.True(play.Battle.BattleUiController.IsInteractible);
        Assert.False(play.Game.Engine!.IsPaused);
    }

    [Theory]
    [InlineData("en", 1440, 1920, 2520)]
    [InlineData("ru", 1440)]
    [InlineData("ar", 1920)]
    public void ItFitsTheScreen(string language, params int[] widths)
    {
        using var play = PlaySession.InMidGame(
            options: Peace with { Width = widths[0], Height = 1080, Language = Language.Find(language)! }).WithoutPersonalOffer();
        foreach (var width in widths)
        {
            play.Stage.Screen.Resize(width, 1080);
            Check(play, visit =>
            {
                visit.Open(play);
                AssertNone(Misfits(Surface(play) ?? throw new PlayException("It didn't open."), play.Stage.Screen.Size));
            });
        }
    }

    [Fact]
    public void KeysReachEveryControl()
    {
        using var play = PlaySession.InMidGame(options: Peace).WithoutPersonalOffer();
        Check(play, visit =>
        {
            visit.Open(play);
            var controls = Surface(play)!.Down<Selectable>()
                .FindAll(static control => control is { IsInteractable: true, Navigation: not NavigationMode.None });
            play.Press(PadButton.Down);
            if (controls.Count == 0)
                return;
            var first = play.Stage.Ui.Selected;
            var reached = Reachable(play);
            if (controls.Exists(control => !reached.Contains(control.Owner)))
            {
                // A long list may open in its middle, and what stands above it is next to its first row.
                play.Stage.Ui.Select(first);
                for (var row = 0; row < 40; row++)
                    play.Press(PadButton.Up);
                reached.UnionWith(Reachable(play));
            }

            // What has been scrolled out of sight comes back with its neighbour, and is reached from there.
            if (controls.Find(control => !reached.Contains(control.Owner)) is { } hidden && FindNeighbour(hidden.Owner, reached) is { } neighbour)
            {
                play.Stage.Ui.Select(neighbour);
                reached.UnionWith(Reachable(play.Pass(0.6)));
            }

            // Selecting may change what a window shows: a list that was short when it was passed is followed to its present end.
            AssertNone(controls
                .Where(control => control.IsInteractable && !reached.Contains(control.Owner) && !FollowsOn(play, control, reached))
                .Select(control => $"{control.Owner.Path} is out of reach"));
        });
    }

    [Fact]
    public void WindowsThatMakeRoomWhenMemoryIsShortFailNowhere()
    {
        using var play = PlaySession.InMidGame(options: Peace).WithoutPersonalOffer();
        Check(play, visit =>
        {
            visit.Open(play);
            play.Game.DialogsManager.ClearDialogs(clearPreloaded: false);
            play.Frames(2);
        });
    }

    [Fact]
    public void EveryTooltipCanBeShown()
    {
        using var play = PlaySession.InMidGame(options: Peace).WithoutPersonalOffer();
        var tooltips = play.Game.UiManager.TooltipsController;
        Check(play, visit =>
        {
            visit.Open(play);
            foreach (var target in play.All<TooltipTarget>())
            {
                if (target.GetModel() is { } model)
                    tooltips.Show(target.TargetPosition, ((Rect)target.Transform).Area, model);
            }

            tooltips.Hide();
            play.Frames();
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void RandomClicksAndKeysLogNoError(int seed)
    {
        using var play = PlaySession.InMidGame(options: Peace).WithoutPersonalOffer();
        play.ExpectError("failed with error:"); // The clan server refuses what makes no sense.
        var hands = new RandomHands(play, seed);
        var isStuck = false; // Then no other window opens either, and each would take minutes to say so.
        Check(play, visit =>
        {
            if (isStuck)
                return;

            try
            {
                for (var round = 0; round < 4; round++)
                {
                    try
                    {
                        OpenAnew(visit);
                    }
                    catch (PlayException)
                    {
                        // A late answer to what was confirmed before may have opened a window of its own. A fault comes again.
                        OpenAnew(visit);
                    }

                    for (var step = 0; step < 15 && Surface(play) is { } window; step++)
                        hands.Act(window);
                }
            }
            catch (PlayException error)
            {
                isStuck = play.Game.IngameMaintenance.IsAnyActionInProgress;
                Assert.Fail($"after {string.Join(", ", hands.Done.TakeLast(8))}:\n{error.Message}");
            }
        });

        void OpenAnew(WindowVisit visit)
        {
            // An offer that stands in for an advert lasts until it is closed.
            if (play.TopWindow is { DialogId: "shop_v2_offer_pack" })
                WindowVisit.CloseAll(play);
            play.UntilDone(() => !play.Game.IngameMaintenance.IsAnyActionInProgress).HearClans();
            WindowVisit.CloseAll(play);
            visit.Open(play.UntilPlaying().World.GlobalMapMovement.IsNearHomeLocation ? play : play.Travel("home_teleport"));
        }
    }

    /// <summary>Goes through all visits of the share, and then tells every one that failed.</summary>
    private void Check(PlaySession play, Action<WindowVisit> check)
    {
        var faults = new List<string>();
        var visits = WindowVisit.All(play).Where(IsMine).ToList();
        Assert.True(visits.Count > 0, $"No window matches '{Wanted}'.");
        foreach (var visit in visits)
        {
            try
            {
                check(visit);
            }
            catch (Exception error)
            {
                faults.Add($"{visit.Name}: {(error is PlayException or Xunit.Sdk.XunitException ? error.Message : error)}");
            }
        }

        AssertNone(faults);
    }

    private bool IsMine(WindowVisit visit, int index) => Wanted is null ? index % Shares == _share : Regex.IsMatch(visit.Name, Wanted);

    private static void AssertNone(IEnumerable<string> faults)
    {
        if (string.Join('\n', faults) is [_, ..] text)
            Assert.Fail(text);
    }

    private static IEnumerable<string> Misfits(SceneObject window, Vector2 screenSize)
    {
        var screen = new Area(new Vector2(-2), screenSize + new Vector2(4));
        var parts = window.Down<Component>().Where(static part => part is Selectable or Text { Value.Length: > 0, Enabled: true });
        foreach (var part in parts.Where(static part => IsSeen(part.Owner)))
        {
            var area = ((Rect)part.Transform).ScreenArea();
            if (part.Owner.Up<Mask>() is null && !(screen.Contains(area.Min) && screen.Contains(area.Max)))
                yield return $"{part.Owner.Path} is off a screen of {screenSize.X}";
            if (part is Text { Page: 0, PageCount: > 1 } text)
                yield return $"no room for '{text.Value}' on a screen of {screenSize.X}";
            if (part is Text label && Regex.IsMatch(label.Value, "^[a-z0-9]+(_[a-z0-9]+)+$"))
                yield return $"{part.Owner.Path} shows the id '{label.Value}'";
        }
    }

    /// <summary>What takes input: the topmost pop-up, or the fullscreen window with the panels around it.</summary>
    private static SceneObject? Surface(PlaySession play) =>
        play.TopWindow is null ? null : play.Game.GamepadManager.GamepadNavigation.ContextRoot;

    private static bool IsSeen(SceneObject? node) => node is null || (node.Get<CanvasGroup>() is not { Alpha: 0 } && IsSeen(node.Parent));

    private static void Cycle(PlaySession play, WindowVisit visit, int times)
    {
        for (var i = 0; i < times; i++)
        {
            visit.Show(play);
            play.Frames();
            WindowVisit.CloseAll(play);
        }

        play.Frames(2);
    }

    private static int CountObjects(PlaySession play)
    {
        return Count(play.Game.Owner) + Count(play.Game.DialogsManager.Owner);

        // Voices come and go with the sounds.
        int Count(SceneObject node) => node == play.Game.SoundManager.Owner ? 0 : 1 + node.Children.Sum(Count);
    }

    /// <summary>Whether one step down or to the side leads there from something that was reached. If so, it counts as reached too.</summary>
    private static bool FollowsOn(PlaySession play, Selectable control, HashSet<SceneObject> reached)
    {
        var ui = play.Stage.Ui;
        return Follows(MoveDirection.Up, MoveDirection.Down) || Follows(MoveDirection.Right, MoveDirection.Left)
            || Follows(MoveDirection.Left, MoveDirection.Right);

        bool Follows(MoveDirection back, MoveDirection there)
        {
            ui.Select(control.Owner);
            ui.Move(control.Owner, back);
            if (ui.Selected is not { } before || before == control.Owner || !reached.Contains(before))
                return false;
            ui.Move(before, there);
            return ui.Selected == control.Owner && reached.Add(control.Owner);
        }
    }

    /// <summary>Of those that were reached, one that shares the innermost part of the window with it.</summary>
    private static SceneObject? FindNeighbour(SceneObject control, HashSet<SceneObject> reached)
    {
        for (var part = control.Parent; part is not null; part = part.Parent)
        {
            if (reached.FirstOrDefault(other => other.IsWithin(part)) is { } neighbour)
                return neighbour;
        }

        return null;
    }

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
