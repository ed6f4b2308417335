/*
 * Turns the node tree of an expanded template into scene objects. BuildObject makes one object
 * with its components and views, and BuildChildren calls it again for the objects inside. Members
 * are written through the MemberWriter, while ids and references are collected in the binder and
 * connected by Build after the last object is made. The binder keeps its lists, so an instance is
 * good for one Build: a second would bind the first tree's entries again. Most mistakes become
 * problems and don't stop the build.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>Builds the objects of an expanded template. They aren't in the tree yet, so nothing on them runs.</summary>
internal sealed class TemplateBuilder
{
    /// <summary>The object below which a template's inner patterns are kept, switched off.</summary>
    internal const string PatternsName = "Templates";

    /// <summary>
    /// BuildObject keeps these from elements and components, even from one that has a member of the
    /// same name.
    /// </summary>
    private static readonly string[] ObjectAttributes = ["name", "id", "view", "active", "layer"];

    private readonly Stage _stage;
    private readonly ProblemList _problems;
    private readonly TypeCatalog _types;
    private readonly TemplateBinder _binder;
    private readonly MemberWriter _writer;

    public TemplateBuilder(Stage stage, ProblemList problems)
    {
        _stage = stage;
        _problems = problems;
        _types = stage.Assets.Content.Types;
        _binder = new TemplateBinder(problems);
        _writer = new MemberWriter(stage.Assets, _binder, problems);
    }

    /// <summary>
    /// Returns null if the tree doesn't begin with an object element. Other reported mistakes still
    /// leave a root.
    /// </summary>
    public SceneObject? Build(TemplateNode tree)
    {
        if (!_types.IsObject(tree.Name))
        {
            _problems.Add(tree.Place, $"a template can't begin with <{tree.Name}>{Spelling.Suggest(tree.Name, _types.ElementNames)}");
            return null;
        }
        var root = BuildObject(tree, null, null, null);
        _binder.Bind(root);
        return root;
    }

    /// <summary>
    /// The scope holds the nearest views around the object, or null. The parked node is the
    /// &lt;Template&gt; around a pattern, whose label, id and view count for the object inside it.
    /// </summary>
    private SceneObject BuildObject(TemplateNode plain, SceneObject? parent, ViewScope? scope, TemplateNode? parked)
    {
        var node = _stage.Ui.Theme.Dress(plain, _problems);
        var element = (TemplateElement)Activator.CreateInstance(_types.FindElement(node.Name)!, nonPublic: true)!;
        var elementType = AuthoredType.Of(element.GetType());
        // Attributes that the element has a member for are set now, because its Build comes next
        // and may use them. The others wait here until the object has components to take them.
        var rest = new List<TemplateAttribute>();
        foreach (var attribute in node.Attributes)
        {
            if (ObjectAttributes.Contains(attribute.Name))
                continue;
            if (elementType.Find(attribute.Name) is { } member)
                _writer.Write(element, member, attribute);
            else
                rest.Add(attribute);
        }

        var made = new SceneObject(_stage, node.Label ?? parked?.Label ?? node.Name, element.CreateTransform(parent));
        if (parent is not null)
        {
            // Inherited before SetSwitches runs, so that a layer attribute can still override it.
            made.Layer = parent.Layer;
            made.Attach(parent);
        }
        _stage.Assets.Places?.Add(made, node.Place);
        SetSwitches(made, node);
        Guarded(node, () => element.Build(made));
        // At this point the object holds just what Build gave it. Views and children come later
        // and are watched as they are added.
        foreach (var component in made.Down<Component>(inactive: true))
            _binder.Watch(component, node.Place);

        // An object without views hands on the scope around it.
        var inner = AddViews(made, parked?.Find("view"), node.Find("view")) ?? scope;
        // The id on a <Template> is offered to the views around the pattern. If the <Template> has
        // a view as well, the object's own id is offered to the inner scope alone.
        _binder.Name(made, parked?.Find("id"), scope);
        // An id on a view belongs to the view around it, or else to a field of its own.
        _binder.Name(made, node.Find("id"), parked?.Find("view") is not null ? inner : scope, inner);
        // Build and the views have added their components, so these attributes can find their
        // owners. Components written as child elements don't exist yet and can't receive them.
        foreach (var attribute in rest)
            WriteOnObject(made, node, attribute);
        // Child objects go below what ContentOf returns, which may be another object than this
        // one; components among the children are added to this one.
        BuildChildren(node, made, element.ContentOf(made), inner);
        // Finish can rely on the children, but not yet on ids and references, which are bound
        // after the whole tree.
        Guarded(node, () => element.Finish(made));
        return made;
    }

    private void BuildChildren(TemplateNode node, SceneObject made, SceneObject content, ViewScope? scope)
    {
        foreach (var child in node.Children)
        {
            // The order of the tests decides: a name that is both an object element and a
            // component makes an object. What is neither is taken for a member of the transform or
            // a component, and a Slot is passed over.
            if (child.Name == "Template")
                Park(child, scope?.Owner ?? content, scope);
            else if (_types.IsObject(child.Name))
                BuildObject(child, content, scope, null);
            else if (_types.FindComponent(child.Name) is { } type)
                _writer.WriteAll(AddComponent(made, type, child.Name, child.Place), child);
            else if (child.Name != "Slot")
                WriteOnObject(made, child);
        }
    }

    /// <summary>Keeps an object as a pattern for copies: switched on itself, below a holder that is off.</summary>
    private void Park(TemplateNode node, SceneObject owner, ViewScope? scope)
    {
        if (node.Children is not [var only] || !_types.IsObject(only.Name))
        {
            _problems.Add(node.Place, "<Template> holds one object");
            return;
        }
        foreach (var attribute in node.Attributes)
        {
            if (attribute.Name is not ("id" or "view" or "name"))
                _writer.ReportUnknown(attribute.Place, attribute.Name, node.Name, ["id", "view", "name"]);
        }
        // One holder serves all the patterns of an owner: the first creates it, later ones find it
        // by its name.
        var holder = owner.Children.FirstOrDefault(static child => child.Name == PatternsName);
        if (holder is null)
        {
            holder = new SceneObject(_stage, PatternsName, owner);
            holder.SetActive(false);
        }
        BuildObject(only, holder, scope, node);
    }

    private void SetSwitches(SceneObject made, TemplateNode node)
    {
        if (node.Find("layer") is { } layer)
        {
            // Find is negative for an unknown name; the object then lands on layer 0 and the
            // problem is noted.
            made.Layer = Math.Max(0, Layers.Find(layer.Value));
            if (Layers.Find(layer.Value) < 0)
                _problems.Add(layer.Place, $"no layer '{layer.Value}'{Spelling.Suggest(layer.Value, Layers.Known)}");
        }
        if (node.Find("active") is { } active)
        {
            // A failed TryParse leaves false behind, so active="yes" is reported and also switches
            // the object off.
            if (!bool.TryParse(active.Value, out var on))
                _problems.Add(active.Place, $"active: '{active.Value}' is not true or false");
            made.SetActive(on);
        }
    }

    /// <summary>
    /// All the names together form one scope: view="A B" adds both components in that order. The
    /// result is null if none was added, which lets the caller fall back on the scope around.
    /// </summary>
    private ViewScope? AddViews(SceneObject made, params ReadOnlySpan<TemplateAttribute?> classes)
    {
        var views = new List<Component>();
        foreach (var names in classes)
        {
            foreach (var name in names?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
            {
                if (_types.FindComponent(name) is { } type)
                    views.Add(AddComponent(made, type, name, names!.Value.Place));
                else
                    _problems.Add(names!.Value.Place, $"no component '{name}'{Spelling.Suggest(name, _types.ComponentNames)}");
            }
        }
        if (views.Count == 0)
            return null;
        _binder.AddView(made);
        return new ViewScope(made, views);
    }

    private Component AddComponent(SceneObject made, Type type, string name, Place place)
    {
        // An ambiguous name is reported, but the component of the type already found is still
        // added.
        if (_types.FindNamesakes(name) is { } namesakes)
            _problems.Add(place, $"'{name}' can be {namesakes}: write the full name");
        // The class needs a constructor without parameters, which may be private.
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        made.Add(component);
        _binder.Watch(component, place);
        return component;
    }

    /// <summary>The transform goes first, then the components in their order.</summary>
    private void WriteOnObject(SceneObject made, TemplateNode node, TemplateAttribute attribute)
    {
        // This pattern doesn't match null, so a name that nothing on the object knows ends in the
        // else branch.
        if (FindOnObject(made, attribute.Name) is var (target, member))
            _writer.Write(target, member, attribute);
        else
            _writer.ReportUnknown(attribute.Place, attribute.Name, $"<{node.Name}>", SpellingsOn(made).Concat(ObjectAttributes));
    }

    private void WriteOnObject(SceneObject made, TemplateNode child)
    {
        // A misspelt element or component ends up here as well as an unknown member, hence the
        // suggestions from the catalog's names.
        if (FindOnObject(made, child.Name) is var (target, member))
            _writer.Write(target, member, child);
        else
            _problems.Add(child.Place, $"no element or component '{child.Name}'"
                + Spelling.Suggest(child.Name, _types.ElementNames.Concat(_types.ComponentNames)));
    }

    /// <summary>
    /// The first match wins; a member of the same name on a later component isn't reached.
    /// </summary>
    private static (object Target, AuthoredMember Member)? FindOnObject(SceneObject made, string name)
    {
        if (AuthoredType.Of(made.Transform.GetType()).Find(name) is { } placed)
            return (made.Transform, placed);
        foreach (var component in made.Components)
        {
            if (AuthoredType.Of(component.GetType()).Find(name) is { } member)
                return (component, member);
        }
        return null;
    }

    private static IEnumerable<string> SpellingsOn(SceneObject made) =>
        made.Components.Append<object>(made.Transform).SelectMany(static part => AuthoredType.Of(part.GetType()).Spellings());

    /// <summary>
    /// An exception from an element's Build or Finish becomes a problem at its node. What the step
    /// did before it threw stays, and the build goes on.
    /// </summary>
    private void Guarded(TemplateNode node, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            _problems.Add(node.Place, $"<{node.Name}>: {error.Message}");
        }
    }
}
