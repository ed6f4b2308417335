/*
 * Runs TemplateChecker over a whole content folder and expects the problems of templates, scenes
 * and rules together. They are sorted before the comparison, so the order in which the checker
 * finds them doesn't matter.
 */
using Murvel.Platform.Templates;

namespace Murvel.Platform.Tests.Templates;

public sealed class TemplateCheckerTests
{
    [Fact]
    public void AllProblemsOfAllFilesComeTogetherOnce()
    {
        // One and Two both use Piece, and Two also uses Broken, yet each fault is listed once,
        // under the file that has it.
        using var content = new TemplateFolder(
            ("rules", """<Rules><Rule match="@res_*" template="tre"/></Rules>"""),
            ("Broken", "<Object><"),
            ("Piece", """<Object layer="Sky"/>"""),
            ("One", """<Object><Use template="Piece"/><Object name="x" view="ShelfRow"/></Object>"""),
            ("Two", """<Object><Use template="Piece"/><Use template="Broken"/></Object>"""),
            ("Fine", """<Object><Lamp/></Object>"""),
            ("scenes/Yard", """<Object><Lamp range="1,5 m"/></Object>"""));

        var problems = TemplateChecker.Check(content.Stage.Assets.Content).Select(problem => problem.ToString()).ToList();
        // The parser's own wording for Broken is left open: the first 43 characters end just after
        // "error: ".
        Assert.Equal(
            [
                "content/scenes/Yard.xml(1,15): error: range: '1,5 m' is not a number",
                "content/templates/Broken.xml(1,10): error: ",
                "content/templates/One.xml(1,49): error: ShelfRow needs '_title' (Caption)",
                "content/templates/Piece.xml(1,9): error: no layer 'Sky'",
                "content/templates/rules.xml(1,29): error: no template 'tre'",
            ],
            problems.Order(StringComparer.Ordinal).Select(problem => problem.Contains("Broken") ? problem[..43] : problem));
    }
}
