/*
 * Gathers, while a template is built, the links that can only be made once its objects exist, and
 * makes them in Bind. Until then Name, Refer, SetAgain, Watch and AddView just fill lists. Bind
 * goes through these in a fixed order: ids, # references, structures, and last the required
 * members that are still null. A guess at the only candidate must come last, or it would be made
 * for members that an id or a reference is about to fill. Failures are added to the problem list
 * and the rest is still bound.
 */
using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>
/// Connects the finished objects of a template: ids to the fields of their views, <c>#names</c> to what they name, and
/// required references that nothing names to the only candidate of their type. What then is still missing is a problem.
/// </summary>
internal sealed class TemplateBinder(ProblemList problems)
{
    private readonly List<(string Id, Place Place, SceneObject Target, List<Component> Views)> _ids = [];
    private readonly List<(object Target, AuthoredMember Member, TemplateAttribute Text)> _references = [];
    private readonly List<(Component Component, Place Place)> _components = [];
    private readonly List<(object Target, AuthoredMember Member, ValueType Value)> _structures = [];
    /// <summary>
    /// Objects that carry views; the search for a candidate doesn't go below them from outside.
    /// </summary>
    private readonly HashSet<SceneObject> _views = [];

    /// <summary>The ids belong to the first of these views that has such a field.</summary>
    public void Name(SceneObject target, TemplateAttribute? ids, params IEnumerable<ViewScope?> scopes)
    {
        // The order of the scopes is the order in which views are asked. Both scopes may be the
        // same one, and without Distinct its views would be named twice in a message.
        var views = scopes.SelectMany(static scope => scope?.Views ?? []).Distinct().ToList();
        // One object can have several ids: "title caption" makes two entries, each bound by
        // itself.
        foreach (var id in ids?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
            _ids.Add((id, ids!.Value.Place, target, views));
    }

    public void Refer(object target, AuthoredMember member, TemplateAttribute text) => _references.Add((target, member, text));

    /// <summary>A member gets a copy of a structure, so it is set again once the references in that are bound.</summary>
    public void SetAgain(object target, AuthoredMember member, ValueType value) => _structures.Add((target, member, value));

    public void Watch(Component component, Place place) => _components.Add((component, place));

    public void AddView(SceneObject owner) => _views.Add(owner);

    public void Bind(SceneObject root)
    {
        foreach (var (id, place, target, views) in _ids)
            BindId(id, place, target, views);
        foreach (var (target, member, text) in _references)
            BindReferences(root, target, member, text);
        // The order within the list counts too: a structure inside another is added before the
        // outer one, so its value reaches the outer copy before that is set in turn.
        foreach (var (target, member, value) in _structures)
            member.Set(target, value);
        foreach (var (component, place) in _components)
        {
            foreach (var member in AuthoredType.Of(component.GetType()).Required)
            {
                if (member.Get(component) is null)
                    BindOnlyCandidate(root, component, member, place);
            }
        }
    }

    /// <summary>
    /// Tries the object itself, then its transform, then its components in order, and returns the
    /// first that fits the type, or null.
    /// </summary>
    private static object? Pick(Type type, SceneObject from)
    {
        if (type.IsInstanceOfType(from))
            return from;
        return type.IsInstanceOfType(from.Transform) ? from.Transform : from.Components.FirstOrDefault(type.IsInstanceOfType);
    }

    /// <summary>
    /// Adds to an existing list in place. An array can't grow, so it is replaced: one of 2 items
    /// becomes a new one of 3 with the new item at index 2. From null, the item starts a new
    /// collection.
    /// </summary>
    private static void Append(object target, AuthoredMember member, object? item)
    {
        var old = member.Get(target) as IList;
        if (old is { IsFixedSize: false })
        {
            old.Add(item);
            return;
        }
        var items = member.Type.IsArray
            ? Array.CreateInstance(member.ItemType!, (old?.Count ?? 0) + 1)
            : (IList)Activator.CreateInstance(member.Type)!;
        if (items is Array array)
        {
            old?.CopyTo(array, 0);
            array.SetValue(item, array.Length - 1);
        }
        else
            items.Add(item);
        member.Set(target, items);
    }

    private void BindId(string id, Place place, SceneObject target, List<Component> views)
    {
        if (views.Count == 0)
        {
            problems.Add(place, $"no view around '{id}' to bind it to");
            return;
        }
        var names = string.Join(" or ", views.Select(static view => view.GetType().Name));
        foreach (var view in views)
        {
            if (AuthoredType.Of(view.GetType()).Find(id) is not { } member)
                continue;
            var type = member.ItemType ?? member.Type;
            if (Pick(type, target) is not { } value)
                problems.Add(place, $"'{id}' is a {type.Name} in {names}, but '{target.Name}' has none");
            else if (member.ItemType is null)
                member.Set(view, value);
            else
                Append(view, member, value);
            // The first view that has the field settles the matter, even if the target held
            // nothing of its type; the views after it aren't tried.
            return;
        }
        var known = views.SelectMany(static view => AuthoredType.Of(view.GetType()).Spellings());
        problems.Add(place, $"{names} has no field for '{id}'{Spelling.Suggest(id, known)}");
    }

    private void BindReferences(SceneObject root, object target, AuthoredMember member, TemplateAttribute text)
    {
        // Names are parted by spaces or commas: "#left, #right" appends two items to a list, while
        // a member that is no list is set twice and keeps the second.
        foreach (var reference in text.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries))
        {
            var type = member.ItemType ?? member.Type;

            var path = reference.TrimStart('#');
            // A component's reference is looked up outwards from its owner, then from the root. A
            // target that is no component has no place in the tree, so its search starts at the
            // root.
            if (((target is Component own ? FollowFrom(own.Owner, root, path) : null) ?? Follow(root, path)) is not { } found)
            {
                var names = root.Down<Component>(inactive: true).Select(static c => c.Owner.Name).Distinct();
                problems.Add(text.Place, $"{text.Name}: no object '{reference}'{Spelling.Suggest(path, names)}");
            }
            else if (Pick(type, found) is not { } value)
                problems.Add(text.Place, $"{text.Name}: '{reference}' has no {type.Name}");
            else if (member.ItemType is null)
                member.Set(target, value);
            else
                Append(target, member, value);
        }
    }

    /// <summary>Its own parts come first, then those of what it is part of: a template may be used twice in one file.</summary>
    private static SceneObject? FollowFrom(SceneObject start, SceneObject root, string path)
    {
        // Stops short of the root, which the caller searches next.
        for (var at = start; at is not null && at != root; at = at.Parent)
        {
            if (Follow(at, path) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// The first name is looked up by Find, each further one among direct children alone:
    /// "panel/title" needs a title right below the panel found. If a step fails the result is null,
    /// and no other panel is tried.
    /// </summary>
    private static SceneObject? Follow(SceneObject root, string path)
    {
        var names = path.Split('/');
        var at = root.Find(names[0]);
        for (var i = 1; i < names.Length && at is not null; i++)
            at = at.Children.FirstOrDefault(child => child.Name == names[i]);
        return at;
    }

    private void BindOnlyCandidate(SceneObject root, Component component, AuthoredMember member, Place place)
    {
        var candidates = new List<object>();
        // Lists and interfaces aren't guessed at: they get no candidates and end as a problem
        // below.
        if (member.IsReference && member.ItemType is null && member.Type.IsAssignableTo(typeof(Component)))
        {
            // The search widens only while nothing is found: the component's own object, then what
            // lies below it, then the whole template. A near match therefore hides a farther one,
            // but two at the same stage are a problem. A component on an object with views stops
            // before the last stage.
            candidates.AddRange(component.Owner.Components.Where(member.Type.IsInstanceOfType));
            if (candidates.Count == 0)
                Collect(component.Owner, component.Owner, member.Type, candidates);
            if (candidates.Count == 0 && !_views.Contains(component.Owner))
                Collect(root, root, member.Type, candidates);
        }
        if (candidates.Count == 1)
            member.Set(component, candidates[0]);
        else
            problems.Add(place, $"{component.GetType().Name} needs '{member.Name}' ({member.Type.Name})"
                + (candidates.Count > 1 ? $": {candidates.Count} could be it" : ""));
    }

    /// <summary>What lies inside a nested view is its own business.</summary>
    private void Collect(SceneObject at, SceneObject start, Type type, List<object> found)
    {
        found.AddRange(at.Components.Where(type.IsInstanceOfType));
        // The components of the nested view's object were added just above, so the view itself can
        // be a candidate, though nothing below it can. The start is exempt, or a view could not
        // search its own inside.
        if (at != start && _views.Contains(at))
            return;
        foreach (var child in at.Children)
            Collect(child, start, type, found);
    }
}
