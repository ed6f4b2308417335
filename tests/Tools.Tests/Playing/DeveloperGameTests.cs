/*
 * Plays the real game in a window and drives it from inside with a routine. Each test builds a
 * DeveloperGame and hands Play a routine, which waits for its scene, presses panel buttons through
 * Press or inspects objects, and passes its findings back by callback, shared list or the _weapon
 * field. Play returns only when the game has ended, so the assertions after it read finished
 * results. For that reason each routine quits the game as its last step. The waits on a scene, a
 * button or a file have no time limit, so something that never appears keeps the test running
 * instead of failing it.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Helpers;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>The real game in a window; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class DeveloperGameTests
{
    /// <summary>
    /// Folder for screenshots, read once from the environment. While the variable is not set this
    /// is null and the routines skip their pictures, which changes nothing in the results.
    /// </summary>
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    /// <summary>
    /// Written by UsePanel while the game runs and read after Play has returned. It stays null if
    /// no weapon is in the hand.
    /// </summary>
    private string? _weapon;

    [Fact]
    public void ThePanelHandsThePlayerAnyWeapon()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => UsePanel(game));

        Assert.Equal("mur_weapon_range_bow_2_common", _weapon);
    }

    [Fact]
    public void TheGameBeginsInTheLocationThatIsAskedFor()
    {
        var location = "";
        using var developerGame = new DeveloperGame { Route = DeveloperGame.FindRoute("arena") };
        developerGame.Play(game => LookAround(game, found => location = found));

        Assert.Equal("mur_loc_special_arena", location);
    }

    [Fact]
    public void TheGroundAndItsWalkersCanBeLookedInto()
    {
        var found = new List<string>();
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => LookInto(game, found));

        // The order counts as well as the words. LookInto adds a word only when its check holds,
        // so a failed check shows up as a gap in this list, with the later words still there.
        Assert.Equal(["marks", "way", "follower", "no marks", "anew"], found);
    }

    [Fact]
    public void AGameThatIsPlayedMeasuresItselfFromAPanel()
    {
        var results = "";
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => Measure(game, found => results = found), new DevelopmentSettings { Benchmark = BenchmarkRun.Prepare() });

        Assert.Contains("Game loaded\t", File.ReadAllText(Path.Combine(results, "load_game.csv")));
        Assert.Contains("Reason: tried out", File.ReadAllText(Path.Combine(results, "report.txt")));
        // Reached only when both assertions hold, so the folder of a failed run stays on disk to
        // be looked into.
        Directory.Delete(results, recursive: true);
    }

    [Fact]
    public void TheWorldMapIsMeasuredAndItsBorderShown()
    {
        var found = new List<string>();
        using var developerGame = new DeveloperGame { IsOnWorldMap = true };
        developerGame.Play(game => ShowBorder(game, found), new DevelopmentSettings { Benchmark = BenchmarkRun.Prepare() });

        Assert.Equal(["border", "fps"], found);
    }

    private static IEnumerator ShowBorder(GameManager game, List<string> found)
    {
        // A finished load is not enough, because the scene that has been loaded may be another
        // than the world map.
        while (game.GameSceneManager.IsLevelLoading() || game.SceneController is not GlobalMapController)
            yield return null;
        // The first camera without a Target is the eye. A ray through the middle of the screen,
        // cut at height 0, gives the point of the ground in view, and the corners are laid around
        // it so that the border lies inside the picture.
        var eye = game.Stage.Rendering.Cameras.First(static camera => camera.Target is null);
        var middle = eye.ScreenRay(game.Stage.Screen.Size / 2).AtHeight(0)!.Value;
        var border = new SceneObject(game.Stage, "border");
        // The corners go round the square in order, 12 units to each side of the middle, so an
        // edge is 24 long: from (-12, -12) to (-12, 12) and onwards. Another order would make the
        // edges cross.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-12, -12), (-12, 12), (12, 12), (12, -12)])
            new SceneObject(game.Stage, "corner", border).Transform.Position = middle + new Vector3(x, 0, z);
        var panel = new ObjectsPanel(game.Stage);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        foreach (var text in (string[])["+ border: corner", nameof(MapBorder)])
        {
            while (!Press(host, text)) // The panel looks for objects in its own time.
                yield return null;
        }

        yield return Wait.RealSeconds(3);
        if (Pictures is not null)
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, "border.png"));
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        // The component was not added here, so finding it on the object proves that the panel's
        // buttons have done it.
        if (border.Get<MapBorder>() is not null)
            found.Add("border");
        if (game.BenchmarkingController.Metrics.Metrics.Find(metric => metric.Description.Id == "fps")!.Value > 0)
            found.Add("fps");
        game.Settings.Quit();
    }

    private static IEnumerator Measure(GameManager game, Action<string> tell)
    {
        var panel = new BenchmarksPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel, new LogPanel(game.Stage)], panel);
        while (game.BattleController is not { IsPlaying: true })
            yield return null;
        // The benchmark's own button comes before "start"; the test then looks for load_game.csv,
        // which bears the name of this choice.
        foreach (var text in (string[])["load_game", "start"])
        {
            while (!Press(host, text)) // A busy computer draws the panel late.
                yield return null;
        }

        // The test reads the report as soon as the game has closed, so being finished is not
        // enough: the file must be there too. The || keeps OutputFolder from being used before
        // IsFinished is true.
        while (!game.BenchmarkingController.IsFinished || !File.Exists(Path.Combine(game.BenchmarkingController.OutputFolder!, "report.txt")))
            yield return null;
        tell(game.BenchmarkingController.OutputFolder!);
        game.Settings.Quit();
    }

    /// <summary>
    /// Submits the first button that has a text of exactly this value beneath it, and tells whether
    /// there was one. Callers repeat it once a frame until it returns true, so the button is
    /// pressed only once.
    /// </summary>
    private static bool Press(RuntimeCheatsHost host, string text)
    {
        var button = host.Owner.Down<Button>().Find(button => button.Owner.Down<Text>().Exists(label => label.Value == text));
        button?.OnSubmit();
        return button is not null;
    }

    private static IEnumerator LookInto(GameManager game, List<string> found)
    {
        while (game.BattleController is not { IsPlaying: true })
            yield return null;
        yield return Wait.RealSeconds(1);
        var terrain = new LocationEditorDebug(game) { Seems = true, InnerPoints = true, DebugBiomMask = true };
        terrain.Trace();
        if (terrain.MarkCount > 1000)
            found.Add("marks");

        var hero = game.BattleController!.PlayerCharacter.Owner;
        // The follower hangs on the hero, two units behind. The later check wants it within 0.01
        // of that same local place and with an enabled agent, though no agent is added to it here.
        var follower = new SceneObject(game.Stage, "tail", hero);
        follower.Transform.LocalPosition = new Vector3(0, 0, -2);
        follower.Add<NavMeshFollower>();
        var target = new SceneObject(game.Stage, "target");
        // Four units ahead in the hero's own space, whichever way the hero faces.
        target.Transform.Position = hero.Transform.ToWorld(new Vector3(0, 0, 4));
        var test = target.Add<NavMeshAgentTest>();
        target.Add<NavMeshTest>(way => way.Target = new Vector3(3, 0, 0));
        // The target is put on the navigation mesh before it is made the destination. HasPath is
        // read in the same step, with no frame between, so the path has to be there at once.
        test.SnapToNavMesh();
        test.SetDestination();
        if (hero.Get<NavMeshAgent>()!.HasPath)
            found.Add("way");

        yield return Wait.RealSeconds(1);
        if (Pictures is not null)
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, "terrain.png"));
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        if (Vector3.Distance(follower.Transform.LocalPosition, new Vector3(0, 0, -2)) < 0.01f && follower.Get<NavMeshAgent>() is { Enabled: true })
            found.Add("follower");
        terrain.Close();
        if (terrain.MarkCount == 0)
            found.Add("no marks");
        // The old controller is kept because it may still be playing just after EnterAnew. Only a
        // different controller that plays proves that the location was entered again.
        var scene = game.BattleController;
        terrain.EnterAnew();
        while (game.BattleController is not { IsPlaying: true } || game.BattleController == scene)
            yield return null;
        found.Add("anew");
        game.Settings.Quit();
    }

    private static IEnumerator LookAround(GameManager game, Action<string> tell)
    {
        while (game.BattleController is not { IsPlaying: true })
            yield return null;
        yield return Wait.RealSeconds(1);
        if (Pictures is not null)
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, "walk.png"));
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        // The id of the place on the world map where the player now stands, which shows whether
        // the asked route was taken.
        tell(game.World!.GlobalMap.Current!.Description.Id);
        game.Settings.Quit();
    }

    private IEnumerator UsePanel(GameManager game)
    {
        var panel = new WeaponAnimTest(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        while (game.BattleController is not { IsPlaying: true })
            yield return null;

        foreach (var text in (string[])["by attack", "mur_weapon_range_bow_2_common"])
        {
            while (!Press(host, text)) // A busy computer draws the panel late.
                yield return null;
        }

        yield return Wait.RealSeconds(1);
        if (Pictures is not null)
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, "panel.png"));
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        _weapon = game.Player!.Character.Weapon.Stack?.Id;

        var fighters = new FightersPanel(game);
        var second = RuntimeCheatsHost.Create(game.Stage, [fighters], fighters);
        // From here on the waits themselves are the check: the game quits only after the fighter's
        // button has been found and some text under the second host ends in " charged".
        while (!Press(second, game.Player.Character.AvatarId))
            yield return null;
        while (!second.Owner.Down<Text>().Any(static text => text.Value.EndsWith(" charged")))
            yield return null;
        game.Settings.Quit();
    }
}
