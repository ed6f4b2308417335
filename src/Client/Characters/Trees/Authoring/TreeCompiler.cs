/*
 * Compiles one tree file, together with the parts it uses, into a node with its variables and root
 * task. CompileFile parses a file, fills in parameters, declares variables and then compiles the
 * single task; CompileTask goes down the elements and returns to CompileFile for each part.
 * Declared variables are shared by the tree and its parts, while a stack of open files tells which
 * file a problem belongs to and what a part was given. Problems go to the caller's list, and what
 * couldn't be compiled becomes null.
 */
using System.Collections.Frozen;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <summary>Turns the XML of a tree into the node that the game loads, and tells everything that is wrong in it.</summary>
public sealed partial class TreeCompiler
{
    /// <summary>
    /// Keys are the element names used in the XML: a class BrkWait would be written as Wait.
    /// UnknownTask and EntryTask can't be written at all.
    /// </summary>
    private static readonly FrozenDictionary<string, Type> TaskTypes = TreeTypes.All
        .Where(static type => TreeTypes.IsTask(type) && type != typeof(UnknownTask) && type != typeof(EntryTask))
        .ToFrozenDictionary(static type => type.Name.StartsWith("Brk", StringComparison.Ordinal) ? type.Name[3..] : type.Name);

    /// <summary>
    /// Uses the same shortening as KindOf, so the kinds named in messages are those that authors
    /// write.
    /// </summary>
    private static readonly FrozenDictionary<string, Type> VariableTypes = TreeTypes.All
        .Where(TreeTypes.IsVariable)
        .ToFrozenDictionary(static type => VariableAffixes().Replace(type.Name, ""));

    private readonly IReadOnlyDictionary<string, TreeFile> _files;
    private readonly ProblemList _problems;
    private readonly Dictionary<string, Type> _declared = [];
    private readonly RawList _variables = [];
    /// <summary>
    /// The last entry is the file being compiled, with the element that asked for it, or null for
    /// the tree itself.
    /// </summary>
    private readonly List<(TreeFile File, XElement? Use)> _open = [];

    private TreeCompiler(IReadOnlyDictionary<string, TreeFile> files, ProblemList problems) => (_files, _problems) = (files, problems);

    /// <param name="files">What it may use, by name.</param>
    public static RawNode Compile(TreeFile file, IReadOnlyDictionary<string, TreeFile> files, ProblemList problems)
    {
        BehaviorDesignerLibrary.SetupDomainTypes();
        // Each tree gets its own compiler, so variables declared in one aren't known in the next.
        var compiler = new TreeCompiler(files, problems);
        var root = compiler.CompileFile(file, use: null);
        return new RawNode { ["Variables"] = compiler._variables, ["RootTask"] = root };
    }

    /// <summary>
    /// Strips "Shared" or "SharedBrk" in front, and "Variable" or "ModelVariable" behind only if
    /// "Brk" comes earlier. SharedBool gives Bool and SharedBrkMobModelVariable would give Mob, but
    /// SharedNamedVariable keeps its ending: NamedVariable.
    /// </summary>
    [GeneratedRegex("^Shared(Brk)?|(?<=Brk.*)(Model)?Variable$")]
    private static partial Regex VariableAffixes();

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Parameter();

    /// <param name="use">The element that asks for this file as a part.</param>
    private RawNode? CompileFile(TreeFile file, XElement? use)
    {
        _open.Add((file, use));
        try
        {
            // Parsed anew for each use, because FillParameters overwrites attributes and the next
            // use may give other values. Line info is needed for the places of problems.
            var tree = XElement.Parse(file.Text, LoadOptions.SetLineInfo);
            if (use is not null)
                FillParameters(tree, use);
            // Variables come after the parameters, which their values may contain, and before the
            // tasks, which look them up. The tree's own are thus declared before those of its
            // parts.
            foreach (var variable in tree.Elements("Variables").Elements())
                Declare(variable);
            var tasks = tree.Elements().Where(static element => element.Name != "Variables").ToList();
            return tree.Name == "Tree" && tasks is [var root] ? CompileTask(root) : Report(tree, "a file holds a <Tree> with one task");
        }
        catch (XmlException e)
        {
            _problems.Add(new Place(file.Name, e.LineNumber, e.LinePosition), e.Message);
            return null;
        }
        finally
        {
            _open.RemoveAt(_open.Count - 1);
        }
    }

    /// <summary>The attributes of a part's root are its parameters, with their defaults.</summary>
    private void FillParameters(XElement tree, XElement use)
    {
        // The stray attribute stands in the file of the user, so it is reported from there. The
        // attribute "tree" only names the part.
        foreach (var stray in use.Attributes().Where(given => given.Name != "tree" && tree.Attribute(given.Name) is null))
            InCaller(() => Report(stray, $"'{use.Attribute("tree")!.Value}' has no parameter '{stray.Name}'"));
        // The root is not among its descendants, so defaults are taken as they are written.
        foreach (var attribute in tree.Descendants().Attributes())
        {
            attribute.Value = Parameter().Replace(attribute.Value, match =>
            {
                var name = match.Groups[1].Value;
                if (tree.Attribute(name) is null)
                    Report(attribute, $"no parameter '{name}'");
                // The user's value goes before the default: with a default of 1 and speed="2"
                // given, "run_{speed}" becomes "run_2". An unknown parameter becomes empty text.
                return (use.Attribute(name) ?? tree.Attribute(name))?.Value ?? "";
            });
        }
    }

    /// <summary>A part may declare what the tree has already; then the tree's value holds.</summary>
    private void Declare(XElement element)
    {
        var (kind, name) = (element.Name.LocalName, (string?)element.Attribute("name"));
        if (element.Attributes().FirstOrDefault(static attribute => attribute.Name.LocalName is not ("name" or "value")) is { } stray)
            Report(stray, $"a variable has a name and a value, but no '{stray.Name}'");
        if (!VariableTypes.TryGetValue(kind, out var type))
            Report(element, $"no kind of variable '{kind}'{Spelling.Suggest(kind, VariableTypes.Keys)}");
        else if (string.IsNullOrEmpty(name))
            Report(element, "the variable needs a name");
        else if (_declared.TryAdd(name, type))
        {
            var node = Bound(name, type);
            if (element.Attribute("value") is { } value)
                node["mValue"] = CompileValue(ValueTypeOf(type), value.Value, value);
            // The first declaration gives the value. A repeat from another file with the same type
            // is passed over; another type, or the same name twice in one file, is an error.
            _variables.Add(node);
        }
        else if (_declared[name] != type || element.ElementsBeforeSelf().Any(other => (string?)other.Attribute("name") == name))
            Report(element, $"the variable '{name}' is declared already, as {KindOf(_declared[name])}");
    }

    private RawNode? CompileTask(XElement element)
    {
        var name = element.Name.LocalName;
        if (name == "Use")
            return CompileUse(element);
        if (name == "Inside")
            return CompileInside(element);
        if (!TaskTypes.TryGetValue(name, out var type))
            return Report(element, $"no task '{name}'{Spelling.Suggest(name, TaskTypes.Keys)}");

        var place = PlaceOf(element);
        // Place keeps the source with the task, in the form "name.xml(12)".
        var node = new RawNode { ["Type"] = TreeTypes.NameOf(type), ["Place"] = $"{Path.GetFileName(place.File)}({place.Line})" };
        CompileFields(type, element, node);
        var children = element.Elements().Where(static child => !IsField(child)).ToList();
        // Counts the written elements, not the compiled ones, so a child with an error of its own
        // doesn't cause a second message here.
        if (DescribeWrongCount(type, children.Count) is { } problem)
            Report(element, $"'{name}' {problem}");
        // Children that failed are left out; their problems are already in the list.
        if (children.Count > 0)
            node["Children"] = new RawList(children.Select(CompileTask).OfType<RawNode>());
        return node;
    }

    private RawNode? CompileUse(XElement element)
    {
        var name = (string?)element.Attribute("tree") ?? "";
        if (!_files.TryGetValue(name, out var file))
            return Report(element, $"no tree '{name}'{Spelling.Suggest(name, _files.Keys)}");
        if (element.HasElements && !file.Text.Contains("<Inside", StringComparison.Ordinal))
            return Report(element, $"'{name}' takes no tasks inside");
        // A file that is still open would go round without end, directly or through other parts,
        // so it is refused.
        return _open.Exists(open => open.File == file) ? Report(element, $"'{name}' uses itself") : CompileFile(file, element);
    }

    /// <summary>The tasks that the user of this part has written inside its element, as a sequence.</summary>
    private RawNode? CompileInside(XElement element) => _open[^1].Use is { HasElements: true } use
        ? InCaller(() => new RawNode
        {
            ["Type"] = TreeTypes.NameOf(TaskTypes["Sequence"]),
            ["Children"] = new RawList(use.Elements().Select(CompileTask).OfType<RawNode>()),
        })
        : Report(element, "<Inside> needs a <Use> with tasks inside");

    /// <summary>
    /// Takes the current part off the stack while the delegate runs, so that places, and any Inside
    /// met there, refer to the file that wrote the Use. It also lets a part be nested in its own
    /// element, since it doesn't count as open meanwhile.
    /// </summary>
    private RawNode? InCaller(Func<RawNode?> compile)
    {
        var part = _open[^1];
        _open.RemoveAt(_open.Count - 1);
        var node = compile();
        _open.Add(part);
        return node;
    }

    /// <summary>
    /// The decorator test comes first, so the looser rule for parents is never applied to one: two
    /// tasks are too many for a decorator but fine for another parent.
    /// </summary>
    private static string? DescribeWrongCount(Type type, int children) =>
        type.IsAssignableTo(typeof(DecoratorTask)) ? children == 1 ? null : "takes exactly one task"
        : type.IsAssignableTo(typeof(ParentTask)) ? children > 0 ? null : "needs tasks inside"
        : children == 0 ? null : "takes no tasks inside";

    private Place PlaceOf(IXmlLineInfo written) => new(_open[^1].File.Name, written.LineNumber, written.LinePosition);

    /// <summary>
    /// Returns null so that a caller can report and give up in one expression.
    /// </summary>
    private RawNode? Report(IXmlLineInfo written, string message)
    {
        _problems.Add(PlaceOf(written), message);
        return null;
    }
}
