using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>
/// Finds templates by address: in files, else by the rules in <c>templates/rules.xml</c>, else as a draft from the fields of
/// the view class that the address ends with.
/// </summary>
internal sealed class TemplateLibrary
{
    private const string RulesFile = "rules";

    private readonly Stage _stage;
    private readonly TemplateFiles _files;
    private readonly Dictionary<string, TemplateNode> _made = [];
    private List<TemplateRule>? _rules;

    public TemplateLibrary(Stage stage, Content content)
    {
        _stage = stage;
        _files = new TemplateFiles(content);
    }

    /// <summary>The addresses that have a file.</summary>
    public IEnumerable<string> Addresses => _files.Addresses.Where(static address => address != RulesFile);

    /// <summary>The addresses that were answered with a draft so far.</summary>
    public SortedSet<string> Drafts { get; } = new(StringComparer.Ordinal);

    /// <summary>The object as a pattern for copies, null when there is no such template.</summary>
    public SceneObject? Build(Address address, ProblemList problems)
    {
        if (Find(address.Path, problems) is not { } file)
            return null;
        var expander = new TemplateExpander(this, new TemplateMerger(_stage.Assets.Content.Types, problems), problems);
        return expander.Expand(address, file.Place) is { } tree ? new TemplateBuilder(_stage, problems).Build(tree) : null;
    }

    public bool HasFile(string address) => _files.Has(address);

    public Place PlaceOf(string address) => _files.PlaceOf(address);

    public void CheckRules(ProblemList problems)
    {
        foreach (var rule in _rules ??= ReadRules(problems))
        {
            if (Find(rule.Template.Value, problems) is null)
                problems.Add(rule.Template.Place, $"no template '{rule.Template.Value}'{Suggest(rule.Template.Value)}");
        }
    }

    public void Forget()
    {
        _files.Forget();
        _made.Clear();
        _rules = null;
        Drafts.Clear();
    }

    public string Suggest(string address) => Spelling.Suggest(address, Addresses);

    /// <summary>A template's text as it was written; null when nothing answers the address.</summary>
    public TemplateNode? Find(string address, ProblemList problems)
    {
        if (_files.Has(address))
            return _files.Read(address, problems);
        if (_made.TryGetValue(address, out var known))
            return known;
        _rules ??= ReadRules(problems);
        var made = _rules.Find(rule => rule.Matches(address))?.Apply(address) ?? Draft(address, problems);
        if (made is not null)
            _made[address] = made;
        return made;
    }

    private List<TemplateRule> ReadRules(ProblemList problems)
    {
        var rules = new List<TemplateRule>();
        foreach (var node in _files.Read(RulesFile, problems)?.Children ?? [])
        {
            if (TemplateRule.Of(node, problems) is { } rule)
                rules.Add(rule);
        }
        return rules;
    }

    /// <summary>The first version of a view's template; null when there is no such class.</summary>
    public string? WriteDraft(string view) => _stage.Assets.Content.Types.FindComponent(view) is { } type
        ? new TemplateDraft(used => Addresses.FirstOrDefault(address => NameOf(address) == used.Name)).Write(type)
        : null;

    private static string NameOf(string address) => address[(address.LastIndexOf('/') + 1)..];

    private TemplateNode? Draft(string address, ProblemList problems)
    {
        if (WriteDraft(NameOf(address)) is not { } draft)
            return null;
        Drafts.Add(address);
        using var text = new StringReader(draft);
        return TemplateReader.Read(text, $"draft of {NameOf(address)}", problems);
    }
}
