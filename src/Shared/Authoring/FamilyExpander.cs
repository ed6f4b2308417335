/*
 * Expands written nodes, lists and texts recursively by their directives. Rows turns the $for,
 * $let and $if of a value into one scope per row, and Make builds the value for such a scope,
 * calling Rows again for the children. Evaluate and Make pass formulas to Run, which has
 * FormulaParser read them and keeps the result for the next row. Mistakes found here don't stop
 * the work: they go to the list of problems, and what they concern is left out or taken as empty.
 */
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>
/// Turns families, which are written once, into the rows they stand for. Each row keeps the places of what the author wrote.
/// </summary>
internal sealed class FamilyExpander(Origins origins, List<ContentProblem> problems)
{
    private const string For = "$for";
    private const string Let = "$let";
    private const string If = "$if";
    private const string With = "$with";
    private const string Value = "$value";

    private static readonly string[] Directives = [For, Let, If, With, Value];

    /// <summary>
    /// Keyed by text alone, though there are two ways to parse: Evaluate sends only texts without
    /// ${ to Parse, and Make only those with it to ParseText, so the two never share a key.
    /// </summary>
    private readonly Dictionary<string, Formula> _formulas = [];
    /// <summary>
    /// By reference: equal texts that are separate objects are reported separately, while one text
    /// that fails for a hundred rows is reported once.
    /// </summary>
    private readonly HashSet<object> _reported = new(ReferenceEqualityComparer.Instance);

    /// <summary>The value without its formulas; null if it has none to give.</summary>
    public object? Expand(object? written, Scope scope) => Rows(written, scope).Select(row => Make(written, row)).FirstOrDefault();

    /// <summary>One scope for each row that a written value stands for.</summary>
    private IEnumerable<Scope> Rows(object? written, Scope scope)
    {
        IEnumerable<Scope> rows = [scope];
        if (written is not RawNode node)
            return rows;

        // Each list is evaluated in the rows so far, so a later variable may use an earlier one. a
        // in [1, 2] and b in [1, 2] give four rows, with b changing fastest.
        foreach (var (name, values) in Variables(node, For))
            rows = rows.SelectMany(row => Elements(name, values, row).Select(element => row.With(name, element)));
        // Stands between $for and $if, so that these values can use the loop variables and the
        // condition can use both.
        foreach (var (name, value) in Variables(node, Let))
            rows = rows.Select(row => row.With(name, Expand(value, row)));
        return node.TryGetValue(If, out var condition) ? rows.Where(row => FormulaValues.IsTrue(Evaluate(condition, row))) : rows;
    }

    private RawNode Variables(RawNode node, string directive)
    {
        if (node.GetValueOrDefault(directive) is not (null or RawNode))
            Report(KeyOf(node, directive), $"'{directive}' takes an object of variables");
        return node.GetValueOrDefault(directive) as RawNode ?? [];
    }

    private RawList Elements(string name, object? values, Scope scope)
    {
        // Null counts as an empty list and passes silently; another value that is no list is
        // reported and gives no rows either.
        var elements = Evaluate(values, scope);
        if (elements is not (null or RawList))
            Report(name, FormulaValues.Mismatch("a list", elements).Message);
        return elements as RawList ?? [];
    }

    /// <summary>Where only a formula makes sense, it needs no braces.</summary>
    private object? Evaluate(object? written, Scope scope) =>
        written is string text && !HasFormula(text) ? Run(text, FormulaParser.Parse, scope) : Expand(written, scope);

    /// <summary>
    /// A node with $value stands for that value alone, so its ordinary entries are not made.
    /// </summary>
    private object? Make(object? written, Scope scope) => written switch
    {
        RawNode node => node.TryGetValue(Value, out var value) ? Expand(value, scope) : MakeNode(node, scope),
        RawList list => MakeList(list, scope),
        string text when HasFormula(text) => origins.Copy(Run(text, FormulaParser.ParseText, scope)),
        _ => written,
    };

    private RawList MakeList(RawList written, Scope scope)
    {
        // One element with a $for of three rows becomes three elements in its place, and elements
        // that come out null are dropped.
        var elements = written.SelectMany(element => Rows(element, scope).Select(row => Make(element, row)));
        return origins.Inherit(new RawList(elements.Where(element => element is not null)), written);
    }

    private RawNode MakeNode(RawNode written, Scope scope)
    {
        var node = origins.Inherit(new RawNode(written.Count), written);
        foreach (var (key, child) in written)
        {
            // Directives are handled elsewhere and give no entry. A key such as ${n} also begins
            // with $ but is a formula.
            if (key.StartsWith('$') && !HasFormula(key))
            {
                if (!Directives.Contains(key))
                    Report(key, $"no directive '{key}'{Spelling.Suggest(key, Directives)}");
                continue;
            }

            // The rows are the child's, so its variables can form the key: item_${n} over a child
            // with n in [1, 2] gives item_1 and item_2. A null value or key leaves the entry out,
            // and of two equal keys the first stays.
            foreach (var row in Rows(child, scope))
            {
                if (Make(child, row) is { } value && MakeKey(key, row) is { } made && !node.TryAdd(made, value))
                    Report(key, $"the key '{made}' occurs twice");
            }
        }

        return written.TryGetValue(With, out var defaults) ? LayOver(node, Evaluate(defaults, scope), KeyOf(written, With)) : node;
    }

    /// <summary>
    /// The pattern fits null too, so a formula key without a value yields null here and not the
    /// written key.
    /// </summary>
    private string? MakeKey(string key, Scope scope) => HasFormula(key) && Make(key, scope) is var made
        ? made is null ? null : origins.Inherit(RawValue.ToText(made), key)
        : key;

    /// <summary>The entries of the defaults come first, later defaults and the node's own entries replacing earlier ones.</summary>
    private RawNode LayOver(RawNode node, object? defaults, string directive)
    {
        var joined = origins.Inherit(new RawNode(), node);
        // The node is the last layer: defaults {a: 1, b: 1} and {b: 2} under a node {a: 3} give a
        // = 3 and b = 2.
        foreach (var layer in (defaults as RawList ?? [defaults]).Append(node))
        {
            if (layer is not (null or RawNode))
                Report(directive, FormulaValues.Mismatch("an object", layer).Message);
            foreach (var (key, value) in layer as RawNode ?? [])
                joined[key] = layer == node ? value : origins.Copy(value);
        }

        return joined;
    }

    private object? Run(string text, Func<string, Formula> parse, Scope scope)
    {
        try
        {
            if (!_formulas.TryGetValue(text, out var formula))
                _formulas.Add(text, formula = parse(text));
            var value = formula(scope);
            return value is string or RawList ? origins.Inherit(value, text) : value;
        }
        catch (FormatException e)
        {
            Report(text, e.Message);
        }
        catch (InvalidOperationException)
        {
            // The variables of AuthoredContent are Lazy values that call Expand, and Lazy throws
            // this exception when a value is asked for while it is still being made.
            Report(text, "the variable is defined by itself");
        }

        return null;
    }

    private static bool HasFormula(string text) => text.Contains("${", StringComparison.Ordinal);

    /// <summary>
    /// Report needs the key object that is in the node. The constant is one shared object, and
    /// _reported would let only its first mistake through.
    /// </summary>
    private static string KeyOf(RawNode node, string key) => node.GetAt(node.IndexOf(key)).Key;

    /// <summary>A mistake in a family is told once, not for each row.</summary>
    private void Report(string written, string message)
    {
        if (_reported.Add(written))
            problems.Add(new ContentProblem(origins.Of(written)?.Place ?? new Place("content"), message));
    }
}
