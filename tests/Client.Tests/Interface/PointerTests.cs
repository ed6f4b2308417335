/*
 * Plays whole sessions and looks at what the screen shows: the intro, the tutorial's highlights
 * and hints, the compass line and tooltips. The calls of PlaySession chain, and Pass, Frames and
 * Until let time run between an action and its check, because much of what is checked appears or
 * vanishes over several frames. Cell puts an inventory cell on the main canvas for the tests that
 * need a control of their own.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>The tutorial's pointers, and tooltips.</summary>
public sealed class PointerTests
{
    [Fact]
    public void ANewPlayerSeesTheIntroOnce()
    {
        using var play = new PlaySession(new() { Tutorial = true, Intro = true });

        Assert.IsType<VideoPlayerDialog>(play.TopWindow);
        // The customization window must follow the intro by itself within 16 seconds, and the Y
        // key leads on from it into play.
        play.Until(() => play.TopWindow is CustomizationDialog, seconds: 16).Frames(2).Press(Key.Y).UntilPlaying().Picture("intro_black");
        // The black picture is recognised as the only cutscene object with a CanvasGroup beneath
        // it, and Single fails if there are two. It must be opaque at first and destroyed about
        // 4.5 seconds later at most.
        var fade = Assert.Single(play.Battle.LocationController.Owner.Down<CutsceneObjectController>(), static one => one.Owner.Down<CanvasGroup>().Any());
        Assert.Equal(1, fade.Owner.Down<CanvasGroup>().Single().Alpha);
        play.Pass(1.5).Picture("intro_fading").Until(() => !fade.Alive(), seconds: 3).Picture("intro_over").HearTalk();
        play.Until(() => play.Battle.BattleUiController.IsVisible, seconds: 3).Restart();

        // No window after the restart shows that the intro was remembered as seen.
        Assert.Null(play.TopWindow);
    }

    [Fact]
    public void TheTutorialPointsAtControlsThingsAndPlacesAndLeavesNothingWhenItStops()
    {
        using var play = PlaySession.AtHome();
        var tutorial = play.Battle.BattleUiController.Container.TutorialUi;
        var cell = Cell(play, new Vector2(-600, -250));
        // The cell becomes a target under the id "cell". An id that nobody registered, like
        // "nothing" below, gives null instead of a highlight.
        tutorial.RegisterUiHighlight(cell.Owner.Add<TutorialUiHighlight>(highlight => highlight.TutorialUiId = "cell"));
        var (creature, place) = (play.Spawn("mur_npc_odo", new Vector3(5, 0, 2)), play.Character.Position + new Vector3(-4, 0, 2));

        Assert.Null(tutorial.SwitchUiHighlight(true, "nothing"));
        Assert.True(tutorial.SwitchUiHighlight(true, "cell", "ui_news_empty", speakerIcon: "icon/person")!.IsHighlighted);
        tutorial.HighlightMoveStick(true, "ui_panel_safecracker");
        tutorial.FollowHighlightObject(creature.Transform, "ui_panel_trader");
        tutorial.SetBuilderTarget(true, place, "ui_panel_incubator");
        tutorial.ShowCompas(creature.Transform);
        play.Pass(1).Picture("pointers");
        string[] terms = ["ui_news_empty", "ui_panel_safecracker", "ui_panel_trader", "ui_panel_incubator"];
        Assert.All(terms, term => Assert.True(play.Shows(term.ToLocalized()), term));
        var line = tutorial.Owner.Down<LineRenderer>()[0];
        Assert.True(line.Enabled);

        // Each pointer has its own way to be switched off. One second is allowed for the four
        // texts and the line to vanish.
        tutorial.SwitchUiHighlight(false, "cell");
        tutorial.HighlightMoveStick(false, null);
        tutorial.FollowHighlightObject(null);
        tutorial.SetBuilderTarget(false, default);
        tutorial.ShowCompas(null);
        play.Pass(1);
        Assert.All(terms, term => Assert.False(play.Shows(term.ToLocalized()), term));
        Assert.False(line.Enabled);
    }

    /// <summary>It would go around the boulder if the nearest ground were behind that.</summary>
    [Fact]
    public void TheLineLeadsStraightToTheFirstBoulder()
    {
        using var play = PlaySession.AtHome().PutAt(new Vector3(-25.2f, 0, 7.9f));
        var boulder = play.Nearest<LocationResourceController>(static one => one.UseTargetId == "mur_resourse_object_stone_1_big").Transform.Position;
        play.BattleUi.TutorialUi.ShowCompas(null, boulder);
        var way = play.Frames(2).BattleUi.TutorialUi.Compass.Way;
        // The length of the way is the sum of the distances between neighbouring points: A, B and
        // C give AB + BC. It may exceed the straight line by half a unit at most, so a detour
        // round the boulder fails.
        Assert.InRange(way.Zip(way.Skip(1), Vector3.Distance).Sum(), 5, Vector3.Distance(play.Character.Position, boulder) + 0.5f);
    }

    [Fact]
    public void TheLineToAPointInTheAirEndsOnTheGroundBelow()
    {
        using var play = PlaySession.AtHome();
        var ground = play.Character.Position + new Vector3(3, 0, 0);
        // The target hangs 1.5 units up. Points[0] is the end at the target, and with 0.5 units
        // allowed it passes only if it has been brought down to the ground.
        play.BattleUi.TutorialUi.ShowCompas(null, ground + (1.5f * Vector3.UnitY));
        var end = play.Frames(3).All<TutorialCompasController>().Single().Owner.Down<LineRenderer>()[0].Points[0];
        Assert.InRange(Vector3.Distance(end, ground), 0, 0.5f);
    }

    [Fact]
    public void TheMarkOverAThingShowsWhileThePlayerIsNear()
    {
        using var play = PlaySession.AtHome();
        var creature = play.Spawn("mur_npc_odo", new Vector3(9, 0, 0));
        play.Battle.BattleUiController.Container.TutorialUi.FollowHighlightObject(creature.Transform, "ui_panel_trader");
        // Only the mark with a text beneath it is wanted. It must be hidden at first and fully
        // visible once the player stands 6 units from the creature.
        var words = play.Pass(0.5).All<TutorialFollowHighlight>().Single(static mark => mark.Owner.Down<Text>().Any()).Get<CanvasGroup>()!;

        Assert.Equal(0, words.Alpha);
        play.PutAt(creature.Transform.Position - new Vector3(6, 0, 0)).Pass(0.5);
        Assert.Equal(1, words.Alpha);
    }

    [Fact]
    public void TheHintHowToWalkStandsBesideThePadWhereThereIsOne()
    {
        using var play = PlaySession.AtHome();
        var ui = play.Battle.BattleUiController.Container;
        var pad = ui.DpadController.DpadContainer;
        // With the pad on screen the hint must hang on the pad's border, and its twin for the
        // gamepad must stay hidden.
        pad.DpadVisual.SetActive(true);

        ui.TutorialUi.HighlightMoveStick(true, "ui_panel_loot");
        play.Pass(1);
        Assert.Same(pad.DpadBorderTransform.Owner, ui.TutorialUi.GetFollowText("move_stick")!.Anchor);
        Assert.True(ui.TutorialUi.GetFollowText("move_stick")!.IsSeen);
        Assert.False(ui.TutorialUi.GetFollowText("move_stick_gamepad")!.IsSeen);

        ui.TutorialUi.HighlightMoveStick(false, null);
        play.Pass(1);
        Assert.False(ui.TutorialUi.GetFollowText("move_stick")!.IsSeen);
    }

    [Fact]
    public void AControlMayLightUpInAWayOfItsOwn()
    {
        using var play = PlaySession.AtHome();
        var tutorial = play.Battle.BattleUiController.Container.TutorialUi;
        // This control is found by its id without being registered by the test, and has a ring
        // that must light up and go out again.
        var ring = tutorial.SwitchUiHighlight(true, "ui_experience_bar", "ui_panel_loot")!.Owner.FindChildrenByName("ring").First();

        play.Pass(1).Picture("experience_lesson");
        Assert.Equal(1, ring.Get<CanvasGroup>()!.Alpha);

        tutorial.SwitchUiHighlight(false, "ui_experience_bar");
        play.Pass(1);
        Assert.Equal(0, ring.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void AClickOpensAndClosesATooltipAndSoDoesItsControlVanishing()
    {
        using var play = PlaySession.AtHome();
        var tooltips = play.Game.UiManager.TooltipsController;
        var (first, second) = (Cell(play, new Vector2(-600, 0)), Cell(play, new Vector2(600, 0)));

        play.Click(first).Pass(0.6).Picture("tooltip");
        Assert.NotNull(tooltips.Shown);
        play.Click(first).Pass(0.6);
        Assert.Null(tooltips.Shown);

        // One click on another cell must leave a tooltip open, not merely close the first.
        play.Click(first).Pass(0.6).Click(second).Pass(0.6);
        Assert.NotNull(tooltips.Shown);
        play.Click(new Vector2(640, 600)).Pass(0.6);
        Assert.Null(tooltips.Shown);

        play.Click(second).Pass(0.6);
        // No click follows here: the tooltip must go because its control did.
        second.Owner.SetActive(false);
        play.Pass(0.6);
        Assert.Null(tooltips.Shown);
    }

    private static CellItemView Cell(PlaySession play, Vector2 place)
    {
        var cell = play.Game.AssetManager.Instantiate<CellItemView>("kit/Item", play.Battle.BattleUiController.MainCanvas.Owner)!;
        var item = play.References.InventoryStacks.Values.First(static item => item.Id.Contains("axe"));
        // Both anchors sit in the middle of the canvas, so place is an offset from there and
        // SizeDelta is the full size: (-600, 0) puts a cell of 104 units 600 to the left.
        var rect = (Rect)cell.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (new(0.5f), new(0.5f), new(104), place);
        cell.Init(play.Game, item.Sprite);
        cell.ItemId = item.Id;
        play.Frames();
        return cell;
    }
}
