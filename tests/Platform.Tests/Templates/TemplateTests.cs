/*
 * Checks how templates in XML become objects: binding ids to fields, extending, parameters,
 * repeats, slots, copies, settings, rules and the release of unused templates. Each test fills a
 * content folder of its own, makes objects through the stage's assets and inspects them. Mistakes
 * in a template go to the log, so many tests also assert that it is empty; otherwise a half-built
 * object could pass.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Tests.Templates;

public sealed class TemplateTests
{
    /// <summary>
    /// Frame puts its children below an object named root, so the board is at root/board. The two
    /// "marks" fill one array in the order written. The pattern in Template has a title of its own,
    /// which must go to ShelfRow and not to the Shelf around it.
    /// </summary>
    private const string Shelf = """
        <Frame view="Shelf" speed="3">
          <Object id="board" position="0 1 0">
            <Caption id="title" words="Tools"/>
            <Caption id="marks" name="a"/>
            <Caption id="marks" name="b"/>
          </Object>
          <Template id="rowPrefab" view="ShelfRow">
            <Caption id="title" words="row"/>
          </Template>
          <stops>
            <Stop at="1" target="#board/b"/>
            <Stop at="2"/>
          </stops>
        </Frame>
        """;

    /// <summary>
    /// Both uses of Pair bring an object named label. If "#label" took the first in the whole tree,
    /// both rows would read "first".
    /// </summary>
    [Fact]
    public void AReferenceMeansTheNearestOfItsNameWhereATemplateIsUsedTwice()
    {
        using var content = new TemplateFolder(
            ("it", "<Object><Use template=\"Pair\" words=\"first\"/><Use template=\"Pair\" words=\"second\"/></Object>"),
            ("Pair", "<Template words=\"\"><Object><Caption name=\"label\" words=\"{words}\"/><Object view=\"ShelfRow\" title=\"#label\"/></Object></Template>"));
        var made = content.Make("it");
        Assert.Empty(content.Log);
        Assert.Equal(["first", "second"], made.Down<ShelfRow>().Select(static row => row.Title.Words));
    }

    [Fact]
    public void ATemplateThatNobodyUsesGoesAfterAWhile()
    {
        using var content = new TemplateFolder(("Used", "<Object><Lamp/></Object>"), ("Unused", "<Object><Lamp/></Object>"));
        // This reference is needed again in the asserts below, so the collector can't take the
        // template. The other one is left with only a WeakReference.
        var used = content.Stage.Assets.Load<SceneObject>("Used")!;
        var unused = LoadAndForget(content);
        // Tidy is given the collection to run as a callback. Three rounds have to be enough for
        // the unused template to go; the test leaves open in which of them it does.
        for (var journey = 0; journey < 3; journey++)
            content.Stage.Assets.Tidy(GC.Collect);

        Assert.False(unused.IsAlive);
        // What was in use must be the very same object, while the dropped template can simply be
        // loaded again.
        Assert.Same(used, content.Stage.Assets.Load<Lamp>("Used")!.Owner);
        Assert.NotNull(content.Stage.Assets.Load<Lamp>("Unused"));
    }

    [Fact]
    public void IdsBindTheFieldsOfTheNearestView()
    {
        using var content = new TemplateFolder(("Shelf", Shelf));
        var shelf = content.Make("Shelf").Get<Shelf>()!;

        Assert.Empty(content.Log);
        Assert.Equal("Tools", shelf.Title.Words);
        // Split cuts off the first name in the path, which leaves the part from the Frame's root
        // downwards.
        Assert.Equal("root/board", shelf.Board.Path.Split('/', 2)[1]);
        Assert.Equal(["a", "b"], shelf.Marks.Select(mark => mark.Owner.Name));
        // The attribute replaces the field's default of 2.
        Assert.Equal(3, shelf.Speed);
        Assert.Null(shelf.Lamp);
        Assert.Equal([1, 2], shelf.Stops.Select(stop => stop.At));

        Assert.Equal("row", shelf.RowPrefab.Title.Words);
        Assert.True(shelf.RowPrefab.Owner.ActiveSelf);
        // Active itself but not in the tree: the pattern is switched off from above, so a copy put
        // elsewhere is active at once.
        Assert.False(shelf.RowPrefab.Owner.ActiveInTree);
    }

    [Fact]
    public void ACopyRefersToItsOwnParts()
    {
        using var content = new TemplateFolder(("Shelf", Shelf));
        var first = content.Make("Shelf").Get<Shelf>()!;
        var second = first.Copy();

        Assert.NotSame(first.Title, second.Title);
        // Up from the title's object come the board, the Frame's root and then the shelf.
        Assert.Same(second.Owner, second.Title.Owner.Parent!.Parent!.Parent);
        // The target was written as "#board/b", and b is the second mark. The copy must point at
        // its own b, not at that of the first shelf.
        Assert.Same(second.Marks[1].Owner, second.Stops[0].Target);
        Assert.NotSame(first.Stops[0], second.Stops[0]);

        var row = second.RowPrefab.Copy(second.Board);
        Assert.True(row.Owner.ActiveInTree);
        // The view on the Template lands on its only child, the Caption, so row and title share
        // one object.
        Assert.Same(row.Owner, row.Title.Owner);
    }

    [Fact]
    public void AnExtendingTemplateChangesPartsByNameAndFillsParameters()
    {
        // The human lies in the folder people, yet is extended and made by its bare name.
        using var content = new TemplateFolder(
            ("people/@human", """
                <Template height="1.8" glow="5">
                  <Object name="Human" layer="UI3d">
                    <Lamp range="{glow}"/>
                    <Object name="Head" position="0 {height} 0"><Lamp/></Object>
                    <Object name="Feet"/>
                  </Object>
                </Template>
                """),
            ("@giant", """
                <Template extends="@human" height="4">
                  <Object name="Giant">
                    <Lamp tint="1 0 0"/>
                    <Object name="Head"><Lamp range="2"/><Object name="Horn" position="{height}"/></Object>
                    <Object name="Club"/>
                  </Object>
                </Template>
                """));
        // The glow in the address beats the default of 5, and the giant's height of 4 beats the
        // human's 1.8.
        var giant = content.Make("@giant(glow=7)");

        Assert.Empty(content.Log);
        // Head exists in the base and is changed where it stands; Club is new and follows the
        // base's children.
        Assert.Equal(["Head", "Feet", "Club"], giant.Children.Select(child => child.Name));
        Assert.Equal("Giant", giant.Name);
        // Both templates write a Lamp on the root, and they merge: the range comes from the
        // human's parameter, the tint from the giant.
        Assert.Equal((7, Vector3.UnitX), (giant.Get<Lamp>()!.Range, giant.Get<Lamp>()!.Tint));
        Assert.Equal(new Vector3(0, 4, 0), giant.Children[0].Transform.Position);
        Assert.Equal(2, Assert.Single(giant.Children[0].GetAll<Lamp>()).Range);
        // A single number counts for all three axes, so the Horn is at (4, 4, 4) within the Head
        // at (0, 4, 0), which adds up to (4, 8, 4).
        Assert.Equal(new Vector3(4, 8, 4), giant.Find("Horn")!.Transform.Position);
        // The Horn was added by the giant, but takes the layer set on the human's root.
        Assert.Equal(Layers.Find("UI3d"), giant.Find("Horn")!.Layer);
        // Extending leaves the base as it was, with its own default height.
        Assert.Equal(1.8f, content.Make("@human").Find("Head")!.Transform.Position.Y);
    }

    [Fact]
    public void AUsedPieceTakesParametersAttributesAndChildren()
    {
        using var content = new TemplateFolder(
            ("Cell", """
                <Template words="-">
                  <Object name="Cell"><Caption name="Text" words="{words}"/><Object name="Inside"><Slot/></Object></Object>
                </Template>
                """),
            ("Row", """
                <Object>
                  <Repeat count="3"><Use template="Cell" name="Cell {index}" words="n{index}" position="{index} 0 0"/></Repeat>
                  <Use template="Cell"><Caption name="Text" shout="true"/><Object name="More"/></Use>
                </Object>
                """));
        var row = content.Make("Row");

        Assert.Empty(content.Log);
        Assert.Equal(["Cell 0", "Cell 1", "Cell 2", "Cell"], row.Children.Select(cell => cell.Name));
        // The last use gives no words and keeps the default "-". Its Caption is matched by name to
        // the one in Cell, so there are four captions and not five, and shout doesn't replace the
        // words.
        Assert.Equal(["n0", "n1", "n2", "-"], row.Down<Caption>().Select(caption => caption.Words));
        Assert.Equal(2, row.Children[2].Transform.LocalPosition.X);
        // Cell has no child named More, so it is put where the Slot stands.
        Assert.Equal("Inside", row.Find("More")!.Parent!.Name);
    }

    [Fact]
    public void ACurveIsWrittenByItsKeysAndCopied()
    {
        using var content = new TemplateFolder(("it", """<Object><Lamp flicker="0 0 0 2, 1 2 2 0"/></Object>"""));
        var (first, second) = (content.Make("it").Get<Lamp>()!, content.Make("it").Get<Lamp>()!);
        Assert.Equal(1, first.Flicker.At(0.5f), 4);
        Assert.Equal(first.Flicker.Keys, second.Flicker.Keys);
        // Equal keys but separate objects, so changing one lamp's curve leaves the other's alone.
        Assert.NotSame(first.Flicker, second.Flicker);
    }

    [Fact]
    public void SettingsWithAFileAreSharedAndOthersCopied()
    {
        using var content = new TemplateFolder(
            ("settings/lamps/street", """<LampSettings oil="3"><stops><Stop at="1"/></stops></LampSettings>"""),
            ("it", """
                <Object>
                  <Lamp settings="lamps/street"/>
                  <Lamp><settings oil="4"/></Lamp>
                </Object>
                """));
        // Made twice, to see what two copies have in common. In each, the first Lamp names a
        // settings file and the second writes its settings in place.
        var (first, second) = (content.Make("it").GetAll<Lamp>(), content.Make("it").GetAll<Lamp>());
        Assert.Empty(content.Log);
        Assert.Equal((3, 1, 4), (first[0].Settings!.Oil, first[0].Settings!.Stops[0].At, first[1].Settings!.Oil));
        // A change to settings from a file would therefore show on both copies, one to settings
        // written in place only on its own.
        Assert.Same(first[0].Settings, second[0].Settings);
        Assert.NotSame(first[1].Settings, second[1].Settings);
    }

    [Fact]
    public void AnIdOnAViewBelongsToTheViewAroundItOrToItsOwnFields()
    {
        // No view surrounds the outer object, so its id fills a field of its own Shelf. The inner
        // view has one around it, so rowPrefab is a field of Shelf, while the title inside goes to
        // ShelfRow.
        using var content = new TemplateFolder(("Shelf", """
            <Object view="Shelf" id="board">
              <Caption id="title"/>
              <Object view="ShelfRow" id="rowPrefab"><Caption id="title"/></Object>
            </Object>
            """));
        var shelf = content.Make("Shelf").Get<Shelf>()!;
        Assert.Empty(content.Log);
        Assert.Same(shelf.Owner, shelf.Board);
        Assert.Same(shelf.Owner.Children[1], shelf.RowPrefab.Owner);
    }

    [Fact]
    public void AnExtendedPatternIsChangedNotAdded()
    {
        // More names the pattern by the same id, so its Lamp joins the pattern of Base, whose
        // title keeps its words.
        using var content = new TemplateFolder(
            ("Base", """<Object view="Shelf"><Caption id="title"/><Object id="board"/><Template id="rowPrefab" view="ShelfRow"><Caption id="title" words="a"/></Template></Object>"""),
            ("More", """<Object extends="Base"><Template id="rowPrefab"><Object><Lamp/></Object></Template></Object>"""));
        var row = content.Make("More").Get<Shelf>()!.RowPrefab;
        Assert.Empty(content.Log);
        Assert.Equal("a", row.Title.Words);
        Assert.NotNull(row.Get<Lamp>());
    }

    [Fact]
    public void AnInstanceGoesWithItsHandle()
    {
        using var content = new TemplateFolder(("it", "<Object/>"));
        var parent = new SceneObject(content.Stage, "parent");
        var handle = content.Stage.Assets.CopyAsync("it", parent);
        var made = Assert.Single(parent.Children);
        // The result is there as soon as CopyAsync returns, with no frame in between.
        Assert.Same(made, handle.Result);
        handle.Release();
        // The instance is only looked at after a frame, so it needn't vanish within Release
        // itself.
        content.Stage.Frame(0.1);
        Assert.False(made.Alive());
        Assert.Null(content.Stage.Assets.CopyAsync("nothing", parent).Result);
    }

    [Fact]
    public void RulesAnswerAddressesWithoutAFileAndFilesGoFirst()
    {
        using var content = new TemplateFolder(
            ("rules", """<Rules><Rule match="@res_*tree*" template="tree" seed="{seed}" label="{address}"/></Rules>"""),
            ("tree", """<Template seed="0" label=""><Object name="Tree {label}"><Lamp range="{seed}"/></Object></Template>"""),
            ("@res_tree_old", """<Object name="Old"/>"""));

        var oak = content.Make("@res_oak_tree");
        Assert.Equal("Tree @res_oak_tree", oak.Name);
        // The template's default seed is 0, so another value shows that the rule filled it in; the
        // next line wants it to differ between two addresses.
        Assert.NotEqual(0, oak.Get<Lamp>()!.Range);
        Assert.NotEqual(oak.Get<Lamp>()!.Range, content.Make("@res_elm_tree").Get<Lamp>()!.Range);
        // This address fits the rule's pattern too, but has a file of its own, which wins.
        Assert.Equal("Old", content.Make("@res_tree_old").Name);
        Assert.Empty(content.Log);
    }

    /// <summary>
    /// Kept out of line so that no temporary in the caller holds the loaded Lamp and keeps it from
    /// being collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LoadAndForget(TemplateFolder content) => new(content.Stage.Assets.Load<Lamp>("Unused"));
}
