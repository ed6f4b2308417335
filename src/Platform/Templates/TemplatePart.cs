using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>One file's share of a template: its parameters with their values, what it extends, and its root object.</summary>
internal sealed record TemplatePart(TemplateNode Body, TemplateAttribute? Base, IReadOnlyList<TemplateAttribute> Defaults)
{
    /// <summary>
    /// A file is either its root object, or a <c>Template</c> around it whose attributes are the parameters. Null when there is
    /// no root object.
    /// </summary>
    public static TemplatePart? Of(TemplateNode file, ProblemList problems)
    {
        if (file.Name != "Template")
        {
            var bare = new TemplateNode(file.Name, file.Place)
            {
                Attributes = file.Attributes.FindAll(static a => a.Name != "extends"),
                Children = file.Children,
            };
            return new TemplatePart(bare, file.Find("extends"), []);
        }
        if (file.Children.Count > 1)
            problems.Add(file.Children[1].Place, "a template has one root object");
        var defaults = file.Attributes.FindAll(static a => a.Name != "extends");
        if (file.Children.Count > 0)
            return new TemplatePart(file.Children[0], file.Find("extends"), defaults);
        if (file.Find("extends") is { } extends)
            return new TemplatePart(new TemplateNode("Object", file.Place), extends, defaults);
        problems.Add(file.Place, "a template without a root object");
        return null;
    }
}
