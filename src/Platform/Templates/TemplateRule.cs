using System.IO.Enumeration;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>Answers addresses of a pattern for which there is no file with another template.</summary>
internal sealed class TemplateRule(TemplateNode node, string match, TemplateAttribute template)
{
    public TemplateAttribute Template => template;

    public static TemplateRule? Of(TemplateNode node, ProblemList problems)
    {
        if (node.Name == "Rule" && node["match"] is { } match && node.Find("template") is { } template)
            return new TemplateRule(node, match, template);
        problems.Add(node.Place, "a rule is written <Rule match=\"@res_*tree*\" template=\"res/tree\" parameter=\"value\"/>");
        return null;
    }

    public bool Matches(string address) => FileSystemName.MatchesSimpleExpression(match, address, ignoreCase: false);

    /// <summary>
    /// A template that extends the rule's. <c>{address}</c> stands for what was asked for, and <c>{seed}</c> for a number that is
    /// always the same for the same address.
    /// </summary>
    public TemplateNode Apply(string address)
    {
        var made = new TemplateNode("Template", node.Place);
        made.Attributes.Add(template with { Name = "extends" });
        foreach (var attribute in node.Attributes)
        {
            if (attribute.Name is not ("match" or "template"))
                made.Attributes.Add(attribute with { Value = Fill(attribute.Value, address) });
        }
        return made;
    }

    private static string Fill(string value, string address) =>
        value.Replace("{address}", address).Replace("{seed}", SeedOf(address).ToString());

    private static int SeedOf(string address)
    {
        var seed = 17;
        foreach (var letter in address)
            seed = unchecked((seed * 31) + letter);
        return seed & 0xFFFF;
    }
}
