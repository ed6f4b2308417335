/*
 * Draws an object's name, place and activity, then each component's visible fields and command
 * buttons. Every edit follows one pattern: the field returns its text or state, this is compared
 * with what was shown, and only a difference is passed to the change callback. Parsing and range
 * checks run inside that callback, so their exceptions surface there and not in the drawing code.
 * What reflection finds out about a component is gathered once in Parts and reused.
 */
using System.Collections;
using System.ComponentModel.DataAnnotations;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>The name and place of an object, and the fields and commands of its components.</summary>
/// <param name="change">Does what may fail because of what somebody has written.</param>
internal sealed class ObjectFields(Action<Action> change)
{
    private static readonly Color Title = Color.Parse("#f5b04a");

    /// <summary>
    /// Keys are held weakly, so the cache does not keep a component alive, even if its Parts refer
    /// back to it.
    /// </summary>
    private readonly ConditionalWeakTable<Component, Parts> _known = [];

    /// <summary>Which fields of a component needn't be seen now.</summary>
    public Func<Component, ComponentField, bool> IsHidden { get; init; } = static (_, _) => false;

    public static void DrawTitle(PanelGui gui, string title)
    {
        using (new GUIColorScope(gui, Title))
            gui.Label(title);
    }

    public void DrawObject(PanelGui gui, SceneObject node)
    {
        var (transform, name) = (node.Transform, gui.Field("name", node.Name));
        if (name != node.Name)
            change(() => node.Name = name);
        DrawPlace(gui, "position", transform.LocalPosition, value => transform.LocalPosition = value);
        DrawPlace(gui, "rotation", transform.LocalEuler, value => transform.LocalEuler = value);
        DrawPlace(gui, "scale", transform.LocalScale, value => transform.LocalScale = value);
        var isOn = gui.Toggle("on", node.ActiveSelf);
        if (isOn != node.ActiveSelf)
            change(() => node.SetActive(isOn));
    }

    public void DrawComponent(PanelGui gui, Component component)
    {
        DrawTitle(gui, component.GetType().Name.Replace("DescrView", ""));
        var parts = _known.GetValue(component, static found => new Parts(found));
        foreach (var field in parts.Fields)
        {
            if (!IsHidden(component, field))
                DrawField(gui, field, parts.Ranges.GetValueOrDefault(field.Name));
        }

        foreach (var command in parts.Commands)
        {
            // The command's own exception reaches the change callback instead of being wrapped in
            // a TargetInvocationException. No arguments are passed, so a command must not take
            // parameters.
            if (gui.Button(command.Name))
                change(() => command.Invoke(component, BindingFlags.DoNotWrapExceptions, binder: null, parameters: null, culture: null));
        }
    }

    private void DrawPlace(PanelGui gui, string name, Vector3 value, Action<Vector3> set)
    {
        // Texts are compared, not vectors: 0.12345 shows as 0.123 and stays exact as long as
        // nobody types. Editing one coordinate writes all three from the text, so the other two
        // are then rounded as well.
        var (before, text) = (FieldTexts.Write(value), gui.Field(name, FieldTexts.Write(value)));
        if (text != before)
            change(() => set(FieldTexts.ReadVector(text)));
    }

    /// <param name="range">In which a number has to be.</param>
    private void DrawField(PanelGui gui, ComponentField field, RangeAttribute? range)
    {
        // The order of the cases matters: bool is primitive, so HasText would accept it and it
        // would get a text field instead of a toggle. A list that is null, or whose items have no
        // text, ends at the label.
        switch (field.Value)
        {
            case IList list when FieldTexts.HasText(ItemTypeOf(list)):
                DrawList(gui, field, list);
                break;
            case bool isOn:
                var wanted = gui.Toggle(field.Name, isOn);
                if (wanted != isOn)
                    change(() => field.Value = wanted);
                break;
            case var value when FieldTexts.HasText(field.Type):
                var (before, text) = (FieldTexts.Write(value), gui.Field(field.Name, FieldTexts.Write(value)));
                if (text != before)
                    change(() => field.Value = Within(range, field.Name, FieldTexts.Read(field, field.Type, text)));
                break;
            case var value:
                gui.Label($"{field.Name}: {value?.GetType().Name ?? "none"}");
                break;
        }
    }

    /// <summary>An entry that is emptied leaves the list.</summary>
    private void DrawList(PanelGui gui, ComponentField field, IList list)
    {
        var type = ItemTypeOf(list);
        for (var i = 0; i < list.Count; i++)
        {
            // The callback needs its own copy of the index, as all closures made in a for loop
            // share the one variable i.
            var (index, before) = (i, FieldTexts.Write(list[i]));
            var text = gui.Field($"{field.Name} {i + 1}", before);
            if (text == before)
                continue;
            change(() =>
            {
                // An array cannot shrink, so there an emptied text is read as a value like any
                // other. An entry added as "" stays, because its text has not changed and the loop
                // passes over it.
                if (text.Length == 0 && !list.IsFixedSize)
                    list.RemoveAt(index);
                else
                    list[index] = FieldTexts.Read(field, type, text);
            });
            // Removing an entry shifts those behind it, so one change ends the loop and the
            // remaining entries wait for the next drawing.
            break;
        }

        if (!list.IsFixedSize && gui.Button($"{field.Name}: add"))
            change(() => list.Add(FieldTexts.Empty(type)));
    }

    /// <summary>
    /// Without a range the comparison is null != false, which is true, so the value passes. With a
    /// range of 0 to 1, 1.5 throws; a null value counts as valid.
    /// </summary>
    private static object? Within(RangeAttribute? range, string name, object? value) =>
        range?.IsValid(value) != false ? value : throw new FormatException($"{name} is from {range.Minimum} to {range.Maximum}");

    /// <summary>
    /// An array gives its element type and a List&lt;int&gt; gives int; a list that is neither
    /// array nor generic gives object, which HasText refuses.
    /// </summary>
    private static Type ItemTypeOf(IList list) => list.GetType().GetElementType() ?? list.GetType().GenericTypeArguments.FirstOrDefault() ?? typeof(object);

    /// <summary>What there is to see and press of a component.</summary>
    private sealed class Parts(Component component)
    {
        public List<ComponentField> Fields { get; } = ComponentField.Of(component).FindAll(static field => !field.IsReference && field.Name != nameof(Component.Enabled));

        /// <summary>
        /// Keyed by property name, since DrawField looks a range up by the field's name and gets
        /// null where there is none.
        /// </summary>
        public Dictionary<string, RangeAttribute> Ranges { get; } = component.GetType().GetProperties()
            .Select(static property => (property.Name, Range: property.GetCustomAttribute<RangeAttribute>()))
            .Where(static property => property.Range is not null)
            .ToDictionary(static property => property.Name, static property => property.Range!);

        /// <summary>
        /// GetMethods finds public methods only, inherited ones included, so a command that is not
        /// public gets no button.
        /// </summary>
        public List<MethodInfo> Commands { get; } =
            [.. component.GetType().GetMethods().Where(static method => method.IsDefined(typeof(EditorCommandAttribute)))];
    }
}
