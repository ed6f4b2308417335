/*
 * Feeds faulty templates to a stage and compares what it logs, which names the file, line and
 * column of the mistake. One test wants the exact text for one mistake per case, the other wants
 * the sound parts of a faulty template to be built all the same. Messages quote names of the
 * components and templates used here, so renaming those changes the expected texts.
 */
using Murvel.Platform.Objects;

namespace Murvel.Platform.Tests.Templates;

public sealed class BadTemplateTests
{
    /// <summary>
    /// Columns count from 1 and point at the name, not at the bracket before it: after
    /// "&lt;Object&gt;" the Lamp tag opens at column 9, its name is at 10 and its first attribute
    /// at 15. A view field that is left out is reported at the view attribute.
    /// </summary>
    [Theory]
    [InlineData("<Objct/>", "(1,2): error: a template can't begin with <Objct>; did you mean 'Object'?")]
    [InlineData("<Object>\n  <Lmap/></Object>", "(2,4): error: no element or component 'Lmap'; did you mean 'Lamp'?")]
    [InlineData("<Object><Lamp ragne=\"2\"/></Object>", "(1,15): error: Lamp has no 'ragne'; did you mean 'range'?")]
    [InlineData("<Object><Lamp range=\"far\"/></Object>", "(1,15): error: range: 'far' is not a number")]
    [InlineData("<Object layer=\"Ui3d\"/>", "(1,9): error: no layer 'Ui3d'; did you mean 'UI3d'?")]
    [InlineData("<Object positon=\"1\"/>", "(1,9): error: <Object> has no 'positon'; did you mean 'position'?")]
    [InlineData("<Object><Use template=\"Shlf\"/></Object>", "(1,14): error: no template 'Shlf'; did you mean 'Shelf'?")]
    [InlineData("<Object extends=\"it\"/>", "(1,9): error: 'it' extends itself: it > it")]
    [InlineData("<Object><Use template=\"it\"/></Object>", "(1,14): error: 'it' contains itself: it > it")]
    [InlineData("<Object><Use template=\"Shelf\"><Object name=\"Tin\"/></Use></Object>",
        "(1,32): error: this adds a second 'Tin': the first is in 'Top', so put this there too")]
    [InlineData("<Object name=\"{hight}\"/>", "(1,9): error: no parameter 'hight'")]
    [InlineData("<Object view=\"Twin\"/>",
        "(1,9): error: 'Twin' can be Murvel.Platform.Tests.Templates.BadTemplateTests+Left+Twin or Murvel.Platform.Tests.Templates.BadTemplateTests+Right+Twin: write the full name")]
    [InlineData("<Object id=\"title\"/>", "(1,9): error: no view around 'title' to bind it to")]
    [InlineData("<Object view=\"ShelfRow\"/>", "(1,9): error: ShelfRow needs '_title' (Caption)")]
    [InlineData("<Object view=\"ShelfRow\"><Caption id=\"titel\"/></Object>",
        "(1,34): error: ShelfRow has no field for 'titel'; did you mean 'title'?")]
    [InlineData("<Object view=\"ShelfRow\"><Object id=\"title\"/><Caption/></Object>",
        "(1,33): error: 'title' is a Caption in ShelfRow, but 'title' has none")]
    [InlineData("<Object><Lamp></Object>", "(1,17): error: The 'Lamp' start tag on line 1 position 10 does not match the end tag of 'Object'. Line 1, position 17.")]
    public void AMistakeIsOneLineWithItsPlace(string xml, string expected)
    {
        // The faulty template is called "it", so that cases can extend or use themselves. Shelf is
        // there to be suggested for "Shlf", and has a Tin inside Top for the case that adds a
        // second one.
        using var content = new TemplateFolder(("it", xml), ("Shelf", "<Object><Object name=\"Top\"><Object name=\"Tin\"/></Object></Object>"));
        content.Stage.Assets.Load<SceneObject>("it");
        // Only the first message is compared; further ones wouldn't fail a case.
        Assert.Equal("content/templates/it.xml" + expected, content.Log[0]);
    }

    [Fact]
    public void TheRestGoesOnLoading()
    {
        using var content = new TemplateFolder(("it", """
            <Object name="Room">
              <Lamp range="x" tint="1 0 0"/>
              <Nothing/>
              <Object name="Door"/>
            </Object>
            """));
        var room = content.Make("it");
        // The bad range and the unknown element make two messages. The tint on the same Lamp still
        // applies, and the Door after the unknown element is still built.
        Assert.Equal(2, content.Log.Count);
        Assert.Equal(1, room.Get<Lamp>()!.Tint.X);
        Assert.Equal("Door", Assert.Single(room.Children).Name);
    }

    /// <summary>
    /// Together with Right this gives two components the short name Twin, which makes the view
    /// "Twin" ambiguous.
    /// </summary>
    private static class Left
    {
        private sealed class Twin : Component;
    }

    private static class Right
    {
        private sealed class Twin : Component;
    }
}
