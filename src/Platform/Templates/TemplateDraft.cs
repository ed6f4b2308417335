/*
 * Derives the XML text of a template from the types and names of a view class's marked reference
 * members. Write picks the root element and calls Content, which sorts the members into titles,
 * other parts, buttons and patterns. Part and View turn single members into elements, and View
 * calls Content again for nested view classes. The stack of open classes, shared by these calls,
 * ends that recursion.
 */
using System.Xml.Linq;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Templates;

/// <summary>
/// Writes the first version of a view's template from its fields: titles above, then what it shows, a list wherever there is a
/// pattern for rows, and the buttons below.
/// </summary>
/// <param name="findTemplate">The address of the template for a class of view, if there is one to be used inside others.</param>
internal sealed class TemplateDraft(Func<Type, string?> findTemplate)
{
    private static readonly string[] PatternEndings = ["Prefab", "Template"];
    private static readonly string[] ListEndings = ["Root", "Container", "Content", "Parent"];

    // What the elements of pop-ups and windows offer to their views by themselves.
    private static readonly string[] OfferedParts = ["canvasGroup", "backgroundButton", "dialogAnimation"];

    /// <summary>
    /// The view classes being written now, the innermost on top. View gives a class that is found
    /// here no content, so a row class with a member of its own type can't recurse forever.
    /// </summary>
    private readonly Stack<Type> _open = [];

    public string Write(Type view)
    {
        var type = AuthoredType.Of(view);
        // A backgroundButton outranks the name: a ShopDialog that has one becomes a Modal,
        // otherwise a Window. A Column offers nothing, so there a canvasGroup member is written
        // out like others.
        var root = type.Find("backgroundButton") is not null ? "Modal" : view.Name.EndsWith("Dialog") ? "Window" : "Column";
        var offered = root == "Column" ? [] : OfferedParts;
        return new XElement(root, new XAttribute("view", view.Name), Gap(16), Content(view, offered)).ToString();
    }

    private static XAttribute Gap(int units) => new("gap", units);

    /// <summary>
    /// "_closeButton" and "CloseButton" both give "closeButton", the spelling that OfferedParts is
    /// compared in. The name needs a character besides underscores.
    /// </summary>
    private static string IdOf(AuthoredMember member)
    {
        var name = member.Name.TrimStart('_');
        return char.ToLowerInvariant(name[0]) + name[1..];
    }

    /// <summary>"closeButton" becomes "Close".</summary>
    private static string LabelOf(string id)
    {
        var words = id;
        // Each ending is tried once, in this order, on what the one before left: "closeTextButton"
        // shrinks to "close", but "closeButtonText" only to "closeButton". The length check leaves
        // a letter for words[0] below.
        foreach (var ending in (string[])["Button", "Text", "Label", "Toggle"])
        {
            if (words.EndsWith(ending) && words.Length > ending.Length)
                words = words[..^ending.Length];
        }
        // "musicVolume" becomes "music volume"; capitals count singly, so "openURL" becomes "open
        // u r l".
        words = string.Concat(words.Select(static letter => char.IsUpper(letter) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}"));
        return char.ToUpperInvariant(words[0]) + words[1..];
    }

    private static bool IsTitle(AuthoredMember member) =>
        member.Type == typeof(Text) && (member.Name.Contains("title", StringComparison.OrdinalIgnoreCase) || member.Name.Contains("header", StringComparison.OrdinalIgnoreCase));

    private List<XElement> Content(Type view, string[] offered)
    {
        _open.Push(view);
        var members = AuthoredType.Of(view).Members.FindAll(member => member.IsMarked && member.IsReference && !offered.Contains(IdOf(member)));
        var patterns = members.FindAll(IsPattern);
        var buttons = members.FindAll(static member => member.Type == typeof(Button));
        var titles = members.FindAll(IsTitle);
        var content = titles.ConvertAll(title => new XElement("Text", Id(title), Label(title), new XAttribute("size", 34), new XAttribute("bold", "true")));
        foreach (var member in members.Except(patterns).Except(buttons).Except(titles))
            content.Add(Part(member, patterns.Count > 0));
        if (buttons.Count > 0)
            content.Add(new XElement("Row", Gap(16), buttons.Select(static button => new XElement("Button", Id(button), Label(button)))));
        // AddRange runs this Select at once, while the class is still on the stack; the Pop must
        // stay after it. The id goes on the Template wrapper, not on the pattern's own element.
        content.AddRange(patterns.Select(pattern => new XElement("Template", Id(pattern), View(pattern.Type))));
        _open.Pop();
        return content;
    }

    private static XAttribute Id(AuthoredMember member) => new("id", IdOf(member));

    private static XAttribute Label(AuthoredMember member) => new("text", LabelOf(IdOf(member)));

    private static bool IsPattern(AuthoredMember member) =>
        member.Type.IsAssignableTo(typeof(Component)) && Array.Exists(PatternEndings, ending => member.Name.EndsWith(ending));

    private XElement Part(AuthoredMember member, bool hasPatterns)
    {
        // The id is inside the Repeat, so all three written-out elements carry the same one.
        if (member.ItemType is { } item)
            return new XElement("Row", Gap(8), new XElement("Repeat", new XAttribute("count", 3), Marked(View(item), member)));
        if (member.Type.IsAssignableTo(typeof(Component)) || member.Type.IsInterface)
            return Marked(View(member.Type), member);
        var column = new XElement("Column", Id(member), Gap(8));
        // Beside a pattern such as "rowPrefab", "rowsRoot" becomes a Scroll around the column. The
        // id stays on the inner column.
        return hasPatterns && Array.Exists(ListEndings, ending => member.Name.EndsWith(ending))
            ? new XElement("Scroll", new XAttribute("grow", 1), column)
            : column;
    }

    private static XElement Marked(XElement element, AuthoredMember member)
    {
        // ReplaceAttributes takes a snapshot of its arguments before it removes anything, so the
        // old attributes survive and follow the id.
        element.ReplaceAttributes(Id(member), element.Attributes());
        if (element.Name == "Text" || element.Name == "Button" || element.Name == "Toggle")
            element.Add(Label(member));
        return element;
    }

    private XElement View(Type type)
    {
        // Types are compared exactly: a subclass of Button passes this by and gets a Use or a view
        // attribute below.
        if (type == typeof(Text) || type == typeof(Button) || type == typeof(Toggle))
            return new XElement(type.Name);
        if (type == typeof(Image))
            return new XElement("Image", new XAttribute("size", "72 72"), new XAttribute("color", "#5a4c3e"));
        if (type == typeof(InputField))
            return new XElement("Input");
        if (type == typeof(ScrollView))
            return new XElement("Scroll", new XAttribute("grow", 1));
        if (type == typeof(Animator))
            return new XElement("Box", new XAttribute("view", nameof(UiAnimator)));
        if (type == typeof(SceneObject) || type == typeof(Rect) || type == typeof(Transform))
            return new XElement("Column", Gap(8));
        if (findTemplate(type) is { } address)
            return new XElement("Use", new XAttribute("template", address));
        var view = new XAttribute("view", type.Name);
        var element = type.IsSubclassOf(typeof(ScrollView)) ? new XElement("List", view) : new XElement("Column", view, Gap(8));
        if (type.Assembly != typeof(Component).Assembly && !_open.Contains(type))
            element.Add(Content(type, []));
        return element;
    }
}
