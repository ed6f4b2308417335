/*
 * Collects named colours, distances, styles and animators from XML and applies them to template
 * elements. Read goes through the theme file and then the style files, and ReadSection sorts their
 * sections into four dictionaries. ThemeValues looks up colours and distances there, while Dress
 * merges styles and an animator into an element. Mistakes in the XML go to a problem list and
 * reading continues; only ReadSpace throws.
 */
using System.Globalization;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Ui;

/// <summary>
/// The look of the interface: colours and distances by name, styles and animators for template elements. <c>theme.xml</c> has what
/// all share; the files in <c>styles</c> add what one area needs.
/// </summary>
public sealed class Theme
{
    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, float> _spaces = [];
    /// <summary>
    /// An empty style name marks the style that all elements of that name share.
    /// </summary>
    private readonly Dictionary<(string Element, string Style), TemplateNode> _styles = [];
    private readonly Dictionary<string, TemplateNode> _animators = [];

    private Theme()
    {
    }

    /// <summary>Knows no names.</summary>
    public static Theme Empty { get; } = new();

    public IEnumerable<string> ColorNames => _colors.Keys;

    /// <summary>A colour by its name; magenta for one that there isn't, so that it is noticed.</summary>
    public Color Color(string name) => _colors.GetValueOrDefault(name, new Color(1, 0, 1));

    [AssetFile("", ".xml")]
    internal static Theme Read(ContentFile file)
    {
        var content = file.Assets.Content;
        var theme = new Theme();
        // The theme's own file comes first. As Define keeps the first value of a name, a style
        // file can add names but not replace those of the theme.
        foreach (var path in content.FindFiles("styles", ".xml").Select(static found => found.Path).Prepend(file.Path))
        {
            using var text = File.OpenText(path);
            foreach (var section in TemplateReader.Read(text, content.NameOf(path), file.Problems)?.Children ?? [])
                theme.ReadSection(section, file.Problems);
        }
        return theme;
    }

    /// <summary>
    /// Takes the theme that is already there, else loads it, but only if the content has such a
    /// file; without one the empty theme serves.
    /// </summary>
    internal static Theme Of(AssetStore assets) => assets.Find<Theme>("theme")
        ?? (assets.Content.FindFile("", "theme", ".xml") is null ? null : assets.Load<Theme>("theme"))
        ?? Empty;

    internal bool TryGetColor(string name, out Color color) => _colors.TryGetValue(name, out color);

    /// <summary>
    /// Names are tried before numbers, and numbers are read with a point whatever the system's
    /// culture. A text that is neither throws, with a similar name as a suggestion.
    /// </summary>
    internal float ReadSpace(string text)
    {
        if (_spaces.TryGetValue(text, out var space) || float.TryParse(text, CultureInfo.InvariantCulture, out space))
            return space;
        throw new FormatException($"'{text}' is neither a number nor a distance{Spelling.Suggest(text, _spaces.Keys)}");
    }

    /// <summary>
    /// The element with what its styles add to it. Those that its attribute names go before the one that all elements of its
    /// name have, and its own attributes before all of them.
    /// </summary>
    internal TemplateNode Dress(TemplateNode node, ProblemList problems)
    {
        // The animator is settled by the same precedence as the attributes: the element's own,
        // then that of the named styles from last to first, then that of the common style.
        var animator = node.Find("animator");
        // FindAll makes a new list, so completing it leaves the template's node unchanged. The two
        // names left out are resolved here and don't reach the result.
        var attributes = node.Attributes.FindAll(static attribute => attribute.Name is not ("style" or "animator"));
        if (node.Find("style") is { } style)
        {
            // Goes from the last name to the first because Complete only fills gaps. With
            // style="big red", red sets its attributes first and big adds those still missing, so
            // the later name wins.
            foreach (var name in style.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse())
            {
                if (_styles.TryGetValue((node.Name, name), out var found))
                {
                    var its = Complete(attributes, found);
                    animator ??= its;
                }
                else
                    problems.Add(style.Place, $"no style '{name}' for <{node.Name}>{SuggestStyle(node.Name, name)}");
            }
        }
        // Complete must run even if an animator is already chosen, since it also adds the common
        // attributes.
        if (_styles.TryGetValue((node.Name, ""), out var common) && Complete(attributes, common) is { } usual)
            animator ??= usual;
        // Nothing was taken out or added, so the same node can be returned without a copy.
        if (animator is null && node.Find("style") is null && attributes.Count == node.Attributes.Count)
            return node;
        var children = node.Children;
        // An empty animator attribute counts as a choice: it keeps the styles' animators away and
        // adds none itself.
        if (animator is { Value.Length: > 0 } wanted)
            children = [.. AnimatorOf(wanted, problems), .. children];
        return new TemplateNode(node.Name, node.Place) { Attributes = attributes, Children = children };
    }

    /// <summary>
    /// Adds to the list what it lacks, never replacing a value, and returns the style's animator,
    /// or null, for the caller to weigh. The style's own name isn't passed on.
    /// </summary>
    private static TemplateAttribute? Complete(List<TemplateAttribute> attributes, TemplateNode style)
    {
        foreach (var attribute in style.Attributes)
        {
            if (attribute.Name is not ("style" or "animator") && !attributes.Exists(own => own.Name == attribute.Name))
                attributes.Add(attribute);
        }
        return style.Find("animator");
    }

    /// <summary>
    /// Turns the named animator into a UiAnimator element, which Dress puts before the element's
    /// own children. The name only served to find it and is left out. An unknown one is reported
    /// and yields no element.
    /// </summary>
    private IEnumerable<TemplateNode> AnimatorOf(TemplateAttribute wanted, ProblemList problems)
    {
        if (_animators.TryGetValue(wanted.Value, out var found))
        {
            var attributes = found.Attributes.FindAll(static attribute => attribute.Name != "name");
            return [new TemplateNode("UiAnimator", found.Place) { Attributes = attributes, Children = found.Children }];
        }
        problems.Add(wanted.Place, $"no animator '{wanted.Value}'{Spelling.Suggest(wanted.Value, _animators.Keys)}");
        return [];
    }

    /// <summary>
    /// Suggests only names that exist for this element, without the unnamed common style.
    /// </summary>
    private string SuggestStyle(string element, string name) =>
        Spelling.Suggest(name, _styles.Keys.Where(key => key.Element == element && key.Style != "").Select(static key => key.Style));

    private void ReadSection(TemplateNode section, ProblemList problems)
    {
        switch (section.Name)
        {
            case "Colors":
                ReadColors(section, problems);
                break;
            case "Spaces":
                foreach (var space in section.Attributes)
                {
                    if (float.TryParse(space.Value, CultureInfo.InvariantCulture, out var value))
                        Define(_spaces, space.Name, value, space.Place, problems);
                    else
                        problems.Add(space.Place, $"'{space.Value}' is not a number");
                }
                break;
            case "Styles":
                // In a style, the element's name and its style attribute form the key: <Button
                // style="big"> is stored under Button and big, and without the attribute under
                // Button and an empty name.
                foreach (var style in section.Children)
                    Define(_styles, (style.Name, style["style"] ?? ""), style, style.Place, problems);
                break;
            case "Animators":
                foreach (var animator in section.Children)
                    Define(_animators, animator["name"] ?? "", animator, animator.Place, problems);
                break;
            default:
                // An unknown section is reported and skipped; the others are still read.
                var known = Spelling.Suggest(section.Name, ["Colors", "Spaces", "Styles", "Animators"]);
                problems.Add(section.Place, $"a theme has no '{section.Name}'{known}");
                break;
        }
    }

    /// <summary>
    /// The first definition stays, and a second one under the same key is only reported.
    /// </summary>
    private static void Define<TKey, TValue>(Dictionary<TKey, TValue> known, TKey key, TValue value, Place place, ProblemList problems)
        where TKey : notnull
    {
        if (!known.TryAdd(key, value))
            problems.Add(place, $"the theme has '{key}' already");
    }

    private void ReadColors(TemplateNode section, ProblemList problems)
    {
        foreach (var named in section.Attributes)
        {
            // Needs the namespace, because within this class Color is the method that looks up a
            // name.
            if (Rendering.Color.TryParse(named.Value, out var color))
                Define(_colors, named.Name, color, named.Place, problems);
            else
                problems.Add(named.Place, $"'{named.Value}' is not a colour like #rrggbb");
        }
    }
}
