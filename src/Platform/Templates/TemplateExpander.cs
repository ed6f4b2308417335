/*
 * Resolves a template address into a single tree without Use, Repeat or known parameters left in
 * it. Open looks up the file, ReadChain collects its bases, ExpandNode fills in each body, and the
 * merger lays the bodies over each other from the innermost base outwards. A Use inside a body
 * leads back into Open, with the stack of open addresses guarding against cycles. Mistakes go to
 * the problem list, and expansion carries on with what is left.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>
/// Turns a template's file into one plain tree: bases that it extends and pieces that it uses are merged in, repeats are
/// written out and <c>{parameters}</c> are filled in.
/// </summary>
internal sealed partial class TemplateExpander(TemplateLibrary library, TemplateMerger merger, ProblemList problems)
{
    private readonly Stack<string> _open = [];

    /// <summary>The tree of a whole template; null when there is none or nothing in it.</summary>
    public TemplateNode? Expand(Address address, Place askedAt) =>
        Open(address.Path, new Parameters(address.Arguments, askedAt), askedAt, null);

    private TemplateNode? Open(string address, Parameters given, Place askedAt, TemplateNode? overlay)
    {
        // If a uses b and b uses a, this reports "a > b > a". The stack enumerates the newest
        // first, hence the Reverse.
        if (_open.Contains(address))
        {
            problems.Add(askedAt, $"'{address}' contains itself: {string.Join(" > ", _open.Reverse().Append(address))}");
            return null;
        }
        if (library.Find(address, problems) is not { } file)
            return null;
        _open.Push(address);
        try
        {
            var chain = ReadChain(file);
            // The chain runs from base to extending file, so Last lets the latter win: gap 8 in
            // the base and 16 here give 16, for the base's body too. The lookup accepts repeated
            // names, on which ToDictionary alone would throw.
            var values = chain.SelectMany(static part => part.Defaults).ToLookup(static d => d.Name, static d => d.Value)
                .ToDictionary(static d => d.Key, static d => d.Last());
            var overrides = given.Fill(values, address, problems, overlay is not null);
            TemplateNode? tree = null;
            foreach (var part in chain)
            {
                // A body can yield no node, after a failed Use, or several, from a Repeat at its
                // root; these are all merged into one tree.
                foreach (var node in ExpandNode(part.Body, values))
                    tree = tree is null ? node : merger.Merge(tree, node);
            }
            if (tree is null || overlay is null)
                return tree;
            // The name "Use" makes the merger keep the tree's own element name. The overlay's
            // children were already expanded with the values of the template that wrote them.
            return merger.Merge(tree, new TemplateNode("Use", overlay.Place) { Attributes = overrides, Children = overlay.Children });
        }
        finally
        {
            // Without this, a second use of the same address side by side would be taken for a
            // cycle.
            _open.Pop();
        }
    }

    /// <summary>The file and all that it extends, the innermost base first.</summary>
    private List<TemplatePart> ReadChain(TemplateNode file)
    {
        var chain = new List<TemplatePart>();
        // Needs the address that Open has just pushed, so that a file extending itself is noticed
        // at the first step.
        var seen = new HashSet<string> { _open.Peek() };
        for (var at = file; at is not null;)
        {
            var part = TemplatePart.Of(at, problems);
            if (part is null)
                break;
            chain.Insert(0, part);
            if (part.Base is not { } extends)
                break;
            if (!seen.Add(extends.Value))
            {
                problems.Add(extends.Place, $"'{extends.Value}' extends itself: {string.Join(" > ", seen)} > {extends.Value}");
                break;
            }
            // The base's address is taken as written, since parameters are filled in only after
            // the chain is known. A missing base ends the chain, and the files read so far still
            // count.
            at = Find(extends);
        }
        return chain;
    }

    /// <summary>
    /// Builds new nodes and leaves the given ones untouched, because the library hands out the same
    /// nodes again for later uses.
    /// </summary>
    private IEnumerable<TemplateNode> ExpandNode(TemplateNode node, Dictionary<string, string> values)
    {
        var filled = new TemplateNode(node.Name, node.Place)
        {
            Attributes = node.Attributes.ConvertAll(a => a with { Value = Fill(a.Value, values, a.Place) }),
        };
        // Repeat gets the unfilled node, as its children need another index in each pass.
        if (node.Name == "Repeat")
            return Repeat(filled, node, values);
        foreach (var child in node.Children)
            filled.Children.AddRange(ExpandNode(child, values));
        if (node.Name != "Use")
            return [filled];
        return Use(filled) is { } used ? [used] : [];
    }

    private List<TemplateNode> Repeat(TemplateNode filled, TemplateNode node, Dictionary<string, string> values)
    {
        var all = new List<TemplateNode>();
        if (!int.TryParse(filled["count"], CultureInfo.InvariantCulture, out var count) || count < 0)
            problems.Add(filled.PlaceOf("count"), "<Repeat> needs a count");
        // A missing or unreadable count leaves 0 and a negative one fails the condition, so
        // neither writes anything.
        for (var i = 0; i < count; i++)
        {
            // A copy for each pass keeps the index from leaking out, and an inner Repeat hides the
            // outer one's. With count 2, "row{index}" gives "row0" and "row1".
            var inner = new Dictionary<string, string>(values) { ["index"] = i.ToString(CultureInfo.InvariantCulture) };
            foreach (var child in node.Children)
                all.AddRange(ExpandNode(child, inner));
        }
        return all;
    }

    private TemplateNode? Use(TemplateNode use)
    {
        if (use.Find("template") is not { } template)
        {
            problems.Add(use.Place, "<Use> needs the address of a template");
            return null;
        }
        // Find comes first because it reports an unknown address, while Open returns null for it
        // silently.
        return Find(template) is null ? null : Open(template.Value, new Parameters(use), template.Place, use);
    }

    /// <summary>What is wrong inside a file is told where it stands, not to those who use it.</summary>
    private TemplateNode? Find(TemplateAttribute address)
    {
        var file = library.Find(address.Value, problems);
        if (file is null && !library.HasFile(address.Value))
            problems.Add(address.Place, $"no template '{address.Value}'{library.Suggest(address.Value)}");
        return file;
    }

    /// <summary>
    /// Inserted values aren't searched again: a value that itself contains "{b}" stays so.
    /// </summary>
    private string Fill(string text, Dictionary<string, string> values, Place place) =>
        text.Contains('{') ? Parameter.Replace(text, match => ValueOf(match, values, place)) : text;

    private string ValueOf(Match match, Dictionary<string, string> values, Place place)
    {
        var name = match.Groups[1].Value;
        if (values.TryGetValue(name, out var value))
            return value;
        problems.Add(place, $"no parameter '{name}'{Spelling.Suggest(name, values.Keys)}");
        return match.Value;
    }

    // {0} is left alone: texts have numbered places of their own.
    [GeneratedRegex(@"\{([A-Za-z_]\w*)\}")]
    private static partial Regex Parameter { get; }
}
