/*
 * Writes small folders of content, faulty on purpose, and compares the lines that AssetChecker
 * gives for them. A TemplateFolder holds the named files and a stage that reads them, and is
 * disposed at the end of each test. Messages are compared as text, with file, line and column,
 * because these are what leads an author to the mistake. Where a test is about one kind of
 * problem, it filters out the lines of the others.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Tests.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Assets;

public sealed class AssetCheckerTests
{
    [Fact]
    public void AllProblemsOfAllFilesComeTogetherOnce()
    {
        // "Piece" is used by two templates and "Broken" by one, yet each fault is reported once,
        // at the file that has it and not at its users. "Fine" must give no line. "TradeDialog" is
        // listed as a draft so that its missing template doesn't show up among the results.
        using var content = new TemplateFolder(
            ("rules", """<Rules><Rule match="@res_*" template="tre"/></Rules>"""),
            ("drafts.txt", "TradeDialog"),
            ("Broken", "<Object><"),
            ("Piece", """<Object layer="Sky"/>"""),
            ("One", """<Object><Use template="Piece"/><Object name="x" view="ShelfRow"/></Object>"""),
            ("Two", """<Object><Use template="Piece"/><Use template="Broken"/></Object>"""),
            ("Fine", """<Object><Lamp/></Object>"""),
            ("clips/wave", """<Clip length="1"><Pse at="0"/></Clip>"""),
            ("settings/street", "<LampSetings/>"),
            ("scenes/Yard", """<Object><Lamp range="1,5 m"/></Object>"""));

        var problems = AssetChecker.Check(content.Stage.Assets.Content).Select(problem => problem.ToString()).ToList();
        // The lines are sorted so that the order in which files are checked doesn't matter. For
        // "Broken" the comparison ends after 43 characters, just behind "error: ", as the rest is
        // the message for malformed XML, which is not pinned down here.
        Assert.Equal(
            [
                "content/clips/wave.xml(1,19): error: a clip has no <Pse>; did you mean 'Pose'?",
                "content/scenes/Yard.xml(1,15): error: range: '1,5 m' is not a number",
                "content/settings/street.xml(1,2): error: nothing is called 'LampSetings'; did you mean 'LampSettings'?",
                "content/templates/Broken.xml(1,10): error: ",
                "content/templates/One.xml(1,49): error: ShelfRow needs '_title' (Caption)",
                "content/templates/Piece.xml(1,9): error: no layer 'Sky'",
                "content/templates/rules.xml(1,29): error: no template 'tre'",
            ],
            problems.Order(StringComparer.Ordinal).Select(problem => problem.Contains("Broken") ? problem[..43] : problem));
    }

    [Fact]
    public void WindowsMustFitOnScreensOfAllShapes()
    {
        // The button in the Scroll is 900 high in a place of 100 and must not be reported, since
        // what a Scroll holds may be larger than itself. The long text and the button 2400 wide
        // have no such excuse.
        using var content = new TemplateFolder(("Shop", """
            <Modal size="1500 400">
              <Row>
                <Text text="Hi" width="300"/>
                <Text text="A title that is far too long for its place" size="24" width="90" height="30"/>
              </Row>
              <Box height="56"><Button name="far" size="2400 56"/></Box>
              <Scroll height="100"><Button text="below" height="900"/></Scroll>
            </Modal>
            """));
        // The same fault can be reported for several shapes of screen, so the lines of one shape
        // are enough.
        Assert.Equal(
            [
                "content/templates/Shop.xml(4,6): error: the text 'A title that is far too long for its place' doesn't fit at 4:3",
                "content/templates/Shop.xml(6,21): error: 'far' lies outside the screen at 4:3",
            ],
            AssetChecker.Check(content.Stage.Assets.Content).Select(problem => problem.ToString()).Where(line => line.EndsWith("4:3")));
    }

    [Fact]
    public void TheLongestTranslationMustFitAndPopUpsMustAppear()
    {
        using var content = new TemplateFolder(("Shop", """
            <Modal>
              <Button term="ok"/>
              <Row><Text term="buy" width="90" height="30"/></Row>
              <Text term="bye"/>
              <UiAnimator><clips><UiClip name="hide"><tracks><FadeTrack to="0" time="1"/></tracks></UiClip></clips></UiAnimator>
            </Modal>
            """));
        // "Buy" would fit in a width of 90, but the longer translation doesn't, and the message
        // names that one. "bye" is missing on purpose: the lookup below then yields no
        // translations, which is reported as a term without text.
        var texts = new Dictionary<string, string[]> { ["ok"] = ["OK", "Ja"], ["buy"] = ["Buy", "Ein gutes Stück kaufen"] };
        var problems = AssetChecker.Check(content.Stage.Assets.Content, term => texts.GetValueOrDefault(term, []).Select(text => new Translation(text)));
        // Left out are the repeats for screen shapes ending in ":9" and the lines about drafts, as
        // this folder has no list of them.
        Assert.Equal(
            [
                "content/templates/Shop.xml(4,4): error: <Text>: no text for the term 'bye'",
                "content/templates/Shop.xml(1,2): error: its animator's first clip has to show it: from nothing to an alpha of 1",
                "content/templates/Shop.xml(3,9): error: the text 'Ein gutes Stück kaufen' doesn't fit at 4:3",
            ],
            problems.Select(problem => problem.ToString()).Where(line => !line.EndsWith(":9") && !line.Contains("drafts")));
    }

    /// <summary>
    /// The list must match the templates in both directions. A window without a template has to be
    /// in it, and a name that is no longer a draft must go, reported with its own line in the list.
    /// Each `Check` runs the checker anew, so the second one sees the file written in between.
    /// </summary>
    [Fact]
    public void WindowsWithoutATemplateHaveToBeListed()
    {
        using var content = new TemplateFolder();
        Assert.Contains("content/templates/drafts.txt: error: 'TradeDialog' has no template and isn't listed here", Check());

        content.Write("drafts.txt", "TradeDialog\nBuyDialog\n");
        Assert.Equal(["content/templates/drafts.txt(2,1): error: 'BuyDialog' is no draft any more"], Check());

        List<string> Check() => AssetChecker.Check(content.Stage.Assets.Content).Select(problem => problem.ToString()).ToList();
    }
}
