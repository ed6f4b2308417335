using System.Globalization;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Panels;

/// <summary>
/// Controls for developers that are drawn by being called: a panel says each time what it shows, and hears at once what was done to it.
/// The controls themselves stay, as long as the same kind is called for at the same place.
/// </summary>
public sealed class PanelGui(AssetStore assets, SceneObject root)
{
    private static readonly Platform.Rendering.Color Chosen = Platform.Rendering.Color.Parse("#f5b04a");

    private readonly Stack<Group> _open = new([new Group(root)]);

    /// <summary>Controls that are drawn while it is false can't be used.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Of the texts that are drawn from now on.</summary>
    public Platform.Rendering.Color Color { get; set; } = Platform.Rendering.Color.White;

    /// <summary>Tints what is behind the texts of the buttons that are drawn from now on.</summary>
    public Platform.Rendering.Color BackgroundColor { get; set; } = Platform.Rendering.Color.White;

    /// <summary>The control that was drawn last.</summary>
    public Rect? Last { get; private set; }

    /// <summary>Ends a drawing. What wasn't called for is removed.</summary>
    public void End() => _open.Peek().End();

    public void Label(string text) => Next("Label", text);

    /// <summary>Texts in columns.</summary>
    public void Cells(params ReadOnlySpan<string> texts)
    {
        using var row = Row();
        foreach (var text in texts)
            Next("Cell", text);
    }

    /// <returns>Whether it was pressed since the last drawing.</returns>
    public bool Button(string text) => Next("Button", text).Take() is not null;

    /// <summary>A button that looks like a line of text.</summary>
    public bool Line(string text) => Next("Line", text).Take() is not null;

    public bool Toggle(string text, bool isOn)
    {
        var control = Next("Toggle", text);
        var wanted = control.Take() is { } changed ? changed == bool.TrueString : isOn;
        control.Object.Get<Toggle>()!.SetSilently(wanted);
        return wanted;
    }

    /// <summary>Switches a keyword of all shaders.</summary>
    public void KeywordToggle(Platform.Rendering.PropertyTable globals, string keyword) => globals.SetKeyword(keyword, Toggle(keyword, globals.HasKeyword(keyword)));

    /// <summary>A button for each variant, side by side.</summary>
    /// <param name="selected">The one whose button was pressed.</param>
    /// <param name="current">Stands out.</param>
    /// <returns>Whether one was pressed since the last drawing.</returns>
    public bool ToggleGroup<T>(out T? selected, IEnumerable<T> variants, T current)
    {
        selected = default;
        var isPressed = false;
        using var row = Row();
        foreach (var variant in variants)
        {
            using var color = new GUIColorScope(this, Equals(variant, current) ? Chosen : Color);
            if (Button($"{variant}"))
                (selected, isPressed) = (variant, true);
        }

        return isPressed;
    }

    public bool EnumToggleGroup<T>(out T selected, T current) where T : struct, Enum => ToggleGroup(out selected, Enum.GetValues<T>(), current);

    /// <summary>A text to write in; what was written counts once the field is left.</summary>
    /// <param name="live">It counts at once.</param>
    public string Field(string name, string value, bool live = false)
    {
        var control = Next("Field", name);
        if (live && control.Input is { IsFocused: true } written)
            return written.Value;
        var wanted = control.Take() ?? value;
        if (control.Input is { IsFocused: false } input && input.Value != wanted)
            input.Value = wanted;
        return wanted;
    }

    /// <summary>A number between two limits, which two buttons change.</summary>
    public float Slider(string name, float value, float min, float max)
    {
        using (Row())
        {
            Label($"{name} {value.ToString("0.##", CultureInfo.InvariantCulture)}");
            var step = (max - min) / 20;
            if (Button("-"))
                value -= step;
            if (Button("+"))
                value += step;
        }

        return Math.Clamp(value, min, max);
    }

    /// <summary>What is drawn until it is disposed stands side by side.</summary>
    public IDisposable Row()
    {
        var control = Next("Row", "");
        _open.Push(control.Group ??= new Group(control.Object));
        return new Scope(() => _open.Pop().End());
    }

    private Control Next(string kind, string text)
    {
        var control = _open.Peek().Next(kind, parent => new Control(kind, assets.Load<SceneObject>($"panels/{kind}")!.Copy(parent)));
        control.Show(text, Color, BackgroundColor, Enabled);
        Last = (Rect)control.Object.Transform;
        return control;
    }

    private sealed class Scope(Action end) : IDisposable
    {
        public void Dispose() => end();
    }

    /// <summary>Controls that stand one below the other, or side by side.</summary>
    private sealed class Group(SceneObject parent)
    {
        private readonly List<Control> _controls = [];
        private int _next;

        public Control Next(string kind, Func<SceneObject, Control> create)
        {
            // What stands behind another kind would have to move.
            if (_next < _controls.Count && _controls[_next].Kind != kind)
                Cut();
            if (_next == _controls.Count)
                _controls.Add(create(parent));
            return _controls[_next++];
        }

        public void End()
        {
            Cut();
            _next = 0;
        }

        private void Cut()
        {
            _controls[_next..].ForEach(static control => control.Object.DestroyNow());
            _controls.RemoveRange(_next, _controls.Count - _next);
        }
    }

    private sealed class Control
    {
        private readonly Text? _label;
        private readonly Selectable? _selectable;
        private readonly Graphic? _background;
        private readonly Platform.Rendering.Color _ownBackground;
        private string? _change;
        private string _before = "";

        public Control(string kind, SceneObject made)
        {
            (Kind, Object) = (kind, made);
            _label = made.Down<Text>().FirstOrDefault();
            _selectable = made.Down<Selectable>().FirstOrDefault();
            Input = made.Down<InputField>().FirstOrDefault();
            _background = _selectable?.Get<Graphic>();
            _ownBackground = _background?.Color ?? default;
            if (_selectable is Button button)
                button.Clicked += () => _change = "";
            if (_selectable is Toggle toggle)
                toggle.Changed += isOn => _change = isOn.ToString();
            if (Input is { } input)
            {
                input.FocusGained += () => _before = input.Value;
                input.Submitted += Write;
                input.FocusLost += () => Write(input.Value);
            }
        }

        public string Kind { get; }

        public SceneObject Object { get; }

        public InputField? Input { get; }

        public Group? Group { get; set; }

        public void Show(string text, Platform.Rendering.Color color, Platform.Rendering.Color background, bool enabled)
        {
            if (Kind == "Button" && _background is not null)
                _background.Color = _ownBackground * background;
            if (Kind != "Row" && _label is not null)
                (_label.Value, _label.Color) = (text, color);
            if (_selectable is not null && Kind != "Row")
                _selectable.Interactable = enabled;
        }

        public string? Take()
        {
            var change = _change;
            _change = null;
            return change;
        }

        private void Write(string text)
        {
            if (text != _before)
                _change = _before = text;
        }
    }
}
