/*
 * Plays with the small buildings of the home in a running client session. Put writes a building
 * into the location's model and hands back its controller; the tests then move the player, press
 * keys and let time pass through chained calls on the session. The checks read controllers,
 * transforms, materials and the player's state, so the order in a chain matters: time passed after
 * an action lets the scene follow before it is read.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Tests.Home;

/// <summary>The small things of the catalogue.</summary>
public sealed class DecorationTests
{
    [Fact]
    public void TheWicketSwingsTheGlobeSpinsAndBlanketAndBenchSeat()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        Put(play, "decor_fence", 5, -9);
        Put(play, "decor_fence", 9, -9);
        var (wicket, globe, blanket) = (Put(play, "decor_wicket", 7, -9), Put(play, "decor_globe", 11, -5), Put(play, "decor_blanket", 7, -3));
        var bench = Put(play, "decor_bench", 3, -3);
        Put(play, "postbox", 11, -1);
        var (hatch, leaf) = (wicket.Container.HatchController!, wicket.Owner.Find("Leaf")!.Transform);

        foreach (var side in (int[])[-1, 1])
        {
            // Five units off, the hatch has to be shut. In the second round this also proves that
            // it closed again after the first.
            play.PutAt(new Vector3(7, 0, -9 + 5 * side)).Pass(1);
            Assert.False(hatch.IsOpen);
            play.PutAt(new Vector3(7, 0, -9 + 1.2f * side)).Pass(1);
            // The point one unit along the leaf's own X axis shows where the leaf points, and
            // adding 9 measures it from the fence line. For side 1 the player is at Z -7.8 and the
            // tip must lie below -9.5; for side -1 the player is at -10.2 and it must lie above
            // -8.5.
            Assert.True((leaf.ToWorld(Vector3.UnitX).Z + 9) * side < -0.5f, "away from who comes");
        }

        play.StandAt(globe).Press(Key.E).Pass(1);
        Assert.NotEqual(Quaternion.Identity, globe.Owner.Find("Ball")!.Transform.LocalRotation);

        var body = play.Battle.PlayerCharacter.Animation.LowLevel;
        var cushion = bench.Owner.Find("Cushion")!.Transform;
        // The resting height has to be read before anyone sits, as the next step waits for the
        // cushion to sink below nine tenths of it.
        var plump = cushion.LocalScale.Y;
        Sit(bench).Until(() => cushion.LocalScale.Y < plump * 0.9f, 2).Press(Key.E).Until(() => body.InteractionState == InteractionState.Inactive, 2);

        foreach (var seat in (BuildingController[])[bench, blanket])
            Sit(seat).Pass(1).Picture("comforts").Press(Key.E).Until(() => body.InteractionState == InteractionState.Inactive, 2);
        // Walking off ends the sitting as well, without a second press of E.
        Sit(blanket).Hold(Key.W, 1);
        Assert.Equal(InteractionState.Inactive, body.InteractionState);
        // The seat vanishes under its sitter, who must still be released from the interaction.
        Sit(blanket).Battle.Location.BuilderWriter.RemoveBuildingAt(play.CellAt(7, -3));
        play.Until(() => body.InteractionState == InteractionState.Inactive, 2);

        PlaySession Sit(BuildingController seat) => play.StandAt(seat).Pass(0.5).Press(Key.E).Until(() => body.InteractionState == InteractionState.Active, 5);
    }

    [Fact]
    public void AFlagIsGreyedOutWithItsPoleWhileNothingCanBeSelected()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot().AtHour(10);
        var (pole, _) = (Put(play, "decor_flagpole", 7, -3), Put(play, "decor_clock", 11, -5));
        var flag = pole.Owner.Down<Murvel.Platform.Rendering.Cloth>()[0];
        // Kept from before the builder opens, to tell the flag's own material from the one it
        // wears while greyed out.
        var own = flag.Material;
        play.PutAt(new Vector3(8, 0, -6)).Pass(2).Picture("flag-and-clock").Press(Key.B).Pass(1);

        play.Builder.ChangeCategorySelectable(BuilderSelectionMode.OtherTabs);
        Assert.Null(play.ClickCell(play.CellAt(7, -3)).Builder.Selected);
        Assert.NotSame(own, flag.Material);

        // The first press leaves the builder and the second enters it anew, which lifts the
        // restriction to other tabs.
        play.Press(Key.B).Pass(1).Press(Key.B).Pass(1);
        // The tuple is evaluated from left to right, so the material is read after the click, with
        // the pole already selected.
        Assert.Equal((pole, own), (play.ClickCell(play.CellAt(7, -3)).Builder.Selected, flag.Material));

        var selector = play.Builder.BuilderContainer.BuildingSelector;
        selector.Show(Vector3.Zero, new Vector2(2, 9), SelectorType.Vertical);
        var corners = Bounds.Of([.. selector.Owner.Children.Select(static corner => corner.Transform.Position)]);
        // These are bounds of the corners' positions, not of their meshes. Distance joins the
        // errors on the three axes, so together they must stay below 0.3.
        Assert.True(Vector3.Distance(new Vector3(2, 3.2f, 0), corners.Size) < 0.3f);
    }

    [Fact]
    public void ThePostboxCountsNewParcelsAndIsRepairedBeforeItOpens()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var postbox = Put(play, "postbox", 7, -9);
        play.StandAt(postbox);
        // Twelve different stacks make twelve parcels, more than a single digit can count, hence
        // the "9+" below.
        foreach (var item in play.References.InventoryStacks.Keys.Where(id => id.StartsWith("mur_resourse_secondary")).Take(12))
            play.Player.ShopInbox.Add(item, 1, null, ShopV2InboxItemType.Gift);
        Assert.Contains(play.Pass(0.5).All<BuildingIconController>(), icon => icon.Owner.Down<Text>().Exists(text => text.Value == "9+"));

        play.Builder.SetBuildingBroken(postbox.Building, broken: true, blast: false, showEffects: false);
        // The first press of E goes into the repair and must open no window; the dialog needs the
        // second press.
        Assert.Null(play.Press(Key.E).Until(() => !postbox.Building.IsBroken, 10).TopWindow);
        play.Pass(1).Press(Key.E).Window<PostboxDialogController>();
        Assert.False(play.Press(Key.Escape).Pass(1).Shows("9+"));

        // What the player takes in passing isn't counted any more.
        var inbox = play.Player.ShopInbox;
        // The twelve earlier parcels were seen in the dialog, so the count starts again and shows
        // 1, not 13.
        inbox.Add("mur_egg_fire_2", 1, null, ShopV2InboxItemType.Gift);
        Assert.True(CountsOne());
        inbox.RemoveItems("mur_egg_fire_2");
        Assert.False(CountsOne());

        // Lets half a second pass before reading the icons, and compares the whole text, so that
        // "9+" or "12" wouldn't do.
        bool CountsOne() => play.Pass(0.5).All<BuildingIconController>().Any(static icon => icon.Owner.Down<Text>().Exists(static text => text.Value == "1"));
    }

    [Fact]
    public void AnEmptyWagonTakesOneSafeAndGivesItBack()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (wagon, boxes) = ((WagonBuildingController)Put(play, "wagon", 12, -10), play.Battle.Location.DragboxObjects);
        var safe = play.References.DragboxObjects[play.References.SafecrackerDescription.SafeDragObjectId];
        var box = boxes.CreateDragboxObject(safe, new Vector3(8, 0, -12), default);

        // The receiver is evaluated before the argument, so the box's view is looked up after the
        // two frames, not before them.
        play.Frames(2).StandAt(play.Battle.Dragboxes[box]).Press(Key.E).Until(() => play.Battle.PlayerCharacter.HasDragbox).Pass(1.5);
        play.StandAt(wagon).Press(Key.E).Until(() => play.Player.Wagon.HasSafe, 5).Pass(1.5);
        Assert.Empty(play.Battle.Dragboxes);
        // With a safe aboard, the wagon refuses even the box it has just taken.
        Assert.False(wagon.CanHandle(box));

        // Unloading goes through the character's command instead of a key, with the wagon itself
        // as the thing to pick up from.
        play.Battle.PlayerCharacter.Command.PickupDragbox(wagon, null);
        Assert.False(play.Until(() => play.Battle.PlayerCharacter.HasDragbox, 5).Player.Wagon.HasSafe);
    }

    /// <summary>There is as much room as one sees, with the keys, too.</summary>
    [Fact]
    public void OneCanWalkBetweenAChestAndASmallOrnament()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        string[] ornaments = ["tub", "lantern", "globe", "basket", "windsock", "flagpole", "clock", "blanket", "stones"];
        // Lays the gaps out in three columns and rows, four units apart. The windsock, n = 4, gets
        // X = 8 + 4 * 1 = 12 and Z = -3 - 4 * 1 = -7, with its chest at X 11 and itself at X 13.
        var gaps = ornaments.Select(static (_, n) => new Vector3(8 + 4 * (n % 3), 0, -3 - 4 * (n / 3))).ToArray();
        foreach (var (ornament, gap) in ornaments.Zip(gaps))
        {
            Put(play, "storage_chest", gap.X - 1, gap.Z);
            Put(play, $"decor_{ornament}", gap.X + 1, gap.Z);
        }
        play.Pass(2);
        // Joining the names of the ornaments that block the way makes a failure list them all at
        // once.
        Assert.Equal("", string.Join(' ', ornaments.Zip(gaps).Where(each => !Passes(each.Second)).Select(static each => each.First)));

        // Starts 1.4 in front of the gap and must end more than 1 behind it, so at least 2.4 units
        // are walked. Steering by zero stops the character before the next gap is tried.
        bool Passes(Vector3 gap) =>
            play.PutAt(gap + 1.4f * Vector3.UnitZ).Pass(0.2).Steer(-Vector3.UnitZ).Pass(1).Steer(Vector3.Zero).Character.Position.Z < gap.Z - 1;
    }

    /// <summary>
    /// The line is the id without its prefix and tier: "decor_globe" becomes
    /// "mur_building_decor_globe_1".
    /// </summary>
    private static BuildingController Put(PlaySession play, string line, float x, float z) => play.Builder.GetBuildingController(
        play.Battle.Location.BuilderWriter.SetBuilding(play.CellAt(x, z), 0, play.References.Buildings[$"mur_building_{line}_1"]))!;
}
