using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>The interface of a stage: its canvases, who is selected, who receives which event, layout and drawing.</summary>
public sealed class UiSystem
{
    private readonly Stage _stage;
    private readonly List<Canvas> _canvases = [];
    private readonly PointerDispatcher _pointers;
    private readonly Lazy<FontLibrary> _fonts;
    private GlyphAtlas? _glyphs;
    private bool _rightToLeft;
    private DrawListBuilder? _drawing;

    internal UiSystem(Stage stage)
    {
        _stage = stage;
        _pointers = new PointerDispatcher(stage, point => HitTest.First(_canvases, point));
        _fonts = new Lazy<FontLibrary>(() => new FontLibrary(stage.Log));
        FindInlineSprite = name => stage.Assets.Load<Sprite>(name);
    }

    /// <summary>A control is about to be used by a key or gamepad button.</summary>
    public event Action<SceneObject>? Submitted;

    /// <summary>The control that keys and gamepads act on.</summary>
    public SceneObject? Selected { get; private set; }

    /// <summary>The player writes into a field: keys mean letters now.</summary>
    public bool IsTyping => Selected?.Get<InputField>() is { IsFocused: true };

    /// <summary>Moving the selection stays below this object, say the topmost window; null for no limit.</summary>
    public SceneObject? NavigationRoot { get; set; }

    /// <summary>Pixels that a pressed pointer moves before it drags.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The look, from <c>theme.xml</c> in the content's folder.</summary>
    public Theme Theme => Theme.Of(_stage.Assets);

    public FontLibrary Fonts => _fonts.Value;

    /// <summary>The canvases from the rearmost to the foremost.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>Layouts worked out since the start: a measure of what a change costs.</summary>
    public long ArrangedLayouts => Layouts.ArrangedCount;

    /// <summary>Finds the sprites that texts name in their tags.</summary>
    public Func<string, Sprite?> FindInlineSprite { get; set; }

    /// <summary>Finds the texts of terms in the player's language; a term stands for itself until the game sets this.</summary>
    public Func<string, Translation> Translate { get; set; } = static term => new Translation(term);

    /// <summary>The player's language is written from the right, and layouts begin there.</summary>
    public bool RightToLeft
    {
        get => _rightToLeft;
        set
        {
            if (value == _rightToLeft)
                return;
            _rightToLeft = value;
            foreach (var canvas in _canvases)
                Layouts.Rebuild((Rect)canvas.Transform);
        }
    }

    /// <summary>All controls that are on, in the order in which they came.</summary>
    internal List<Selectable> Controls { get; } = [];

    internal LayoutQueue Layouts { get; } = new();

    /// <summary>The texture coordinates of triangles that have no texture.</summary>
    public Vector2 PlainUv => Glyphs.PlainUv;

    internal GlyphAtlas Glyphs => _glyphs ??= new GlyphAtlas();

    /// <summary>Selects an object, or nothing. Selecting the selected one again tells nobody.</summary>
    public void Select(SceneObject? node)
    {
        if (node == Selected)
            return;
        var before = Selected;
        Selected = node;
        if (before is not null)
            Send<ISelectHandler>(before, static handler => handler.OnDeselect());
        if (node is not null && Selected == node)
            Send<ISelectHandler>(node, static handler => handler.OnSelect());
    }

    /// <summary>Uses a control as a click does. False if nothing there can be used.</summary>
    public bool Submit(SceneObject? node)
    {
        if (node.Alive() && node.ActiveInTree)
            Submitted?.Invoke(node);
        return Send<ISubmitHandler>(node, static handler => handler.OnSubmit());
    }

    /// <summary>Gives a direction to a control, which selects its neighbour there.</summary>
    public bool Move(SceneObject? node, MoveDirection direction) =>
        Send<IMoveHandler, MoveDirection>(node, direction, static (handler, where) => handler.OnMove(where));

    /// <summary>Calls all handlers of a kind on an active object, in the order of its components. False if there are none.</summary>
    public bool Send<T>(SceneObject? node, Action<T> call) where T : class =>
        Send<T, Action<T>>(node, call, static (handler, action) => action(handler));

    public bool Send<T, TData>(SceneObject? node, TData data, Action<T, TData> call) where T : class
    {
        if (!node.Alive() || !node.ActiveInTree)
            return false;
        var found = false;
        for (var i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (component is not T handler || !component.IsRunning)
                continue;
            found = true;
            try
            {
                call(handler, data);
            }
            catch (Exception error)
            {
                _stage.Log.Exception(error, component);
            }
        }
        return found;
    }

    /// <summary>Selects the first control below an object that can be used, in the order of the tree.</summary>
    /// <param name="isWanted">Others are taken only when there is none of these.</param>
    public void SelectFirst(SceneObject root, Func<Selectable, bool>? isWanted = null) =>
        Select((Neighbours.First(root, isWanted) ?? Neighbours.First(root))?.Owner);

    /// <summary>All objects under a screen pixel that stop pointers, foremost first.</summary>
    public List<SceneObject> HitAll(Vector2 screen) => HitTest.All(_canvases, screen);

    /// <summary>Whether a finger, or the mouse, is over the interface.</summary>
    public bool IsOverUi(int pointer) => _pointers.HitBy(pointer) is not null;

    /// <summary>Shows all terms anew, after the language or its texts have changed.</summary>
    public void Retranslate()
    {
        foreach (var canvas in _canvases)
        {
            foreach (var text in canvas.Owner.Down<Text>(inactive: true))
                text.Translate();
        }
    }

    /// <summary>Works out the layout of one object and all below at once, instead of before the frame is drawn.</summary>
    public void RebuildNow(Rect rect) => Layouts.Rebuild(rect);

    /// <summary>Works out at once whatever has changed.</summary>
    public void RebuildAll() => Layouts.Run();

    /// <summary>The interface as it looks now. The list is reused: it holds until the next call.</summary>
    public DrawList Draw()
    {
        Layouts.Run();
        return (_drawing ??= new DrawListBuilder(Glyphs)).Build(_canvases);
    }

    /// <summary>The nearest object, from this one upwards, with an enabled handler of a kind.</summary>
    internal static SceneObject? FindUp<T>(SceneObject? node) where T : class
    {
        for (; node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (node.Components[i] is { IsRunning: true } and T)
                    return node;
            }
        }
        return null;
    }

    /// <summary>Sends to the nearest object, from this one upwards, that has a handler, and says which it was.</summary>
    internal SceneObject? SendUp<T>(SceneObject? node, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        var target = FindUp<T>(node);
        Send(target, pointer, call);
        return target;
    }

    internal void Add(Canvas canvas)
    {
        _canvases.Add(canvas);
        SortCanvases();
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    /// <summary>Of two with the same number the later one is in front.</summary>
    internal void SortCanvases()
    {
        var sorted = _canvases.OrderBy(canvas => canvas.SortOrder).ToList();
        _canvases.Clear();
        _canvases.AddRange(sorted);
    }

    internal void Dispatch()
    {
        if (Selected is not null && !Selected.Alive())
            Selected = null;
        if (_canvases.Count > 0)
            _pointers.Run();
    }

    internal void Layout() => Layouts.Run();
}
