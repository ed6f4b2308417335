/*
 * Applies one of a list of authored looks to a text, an image, an extra object and the control's
 * own placement. SetState does the work, and creation and ApplyState pass it the stored index. The
 * Grab methods go the other way and copy what is on screen into a state. Text and background are
 * both optional.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Switches a label and its background between authored looks.</summary>
public sealed class GraphicStateControl : Component
{
    [Authored] private Text? _text;
    [Authored] private Image? _background;
    /// <summary>
    /// Index into _states. An authored value may lie outside the list until SetState clamps it.
    /// </summary>
    [Authored] private int _state;
    [Authored] private List<GraphicState> _states = [];

    /// <summary>Raised with the state that was set.</summary>
    public event Action<int>? StateChanged;

    public int State => _state;

    public Text? TextMesh => _text;

    public Image? Background => _background;

    /// <summary>
    /// Null when the index fits no state.
    /// </summary>
    public string? GetCurrentStateName() => _states.ElementAtOrDefault(_state)?.Name;

    /// <summary>Clamped to the states that exist.</summary>
    public void SetState(int state)
    {
        // Without states the index stays as it is and no event is raised.
        if (_states.Count == 0)
            return;
        _state = Math.Clamp(state, 0, _states.Count - 1);
        var look = _states[_state];
        if (_background is not null)
        {
            _background.Sprite = look.Sprite;
            // A state without a material or colour keeps the one in place, so the result can
            // depend on the state before: after a red state, one without a colour stays red. The
            // sprite is always replaced, even by none.
            _background.Material = look.SpriteMaterial ?? _background.Material;
            _background.Color = look.SpriteColor ?? _background.Color;
        }

        if (_text is not null)
        {
            _text.Material = look.Material ?? _text.Material;
            (_text.UseGradient, _text.Color, _text.Gradient) = (look.UseGradient, look.TextColor, look.VertexGradient);
        }

        // Compares the objects and not the states, so an object that several states share stays on
        // when switching between them. A state without one hides them all.
        foreach (var other in _states)
            other.ExtraSceneObject?.SetActive(other.ExtraSceneObject == look.ExtraSceneObject);
        // The cast is only evaluated when the state has a placement, and then the control must
        // have a Rect as its transform.
        look.Placement?.Apply((Rect)Transform);
        // Comes last, so listeners find the look complete. It is raised even if the state is the
        // same as before, and also on creation.
        StateChanged?.Invoke(_state);
    }

    public void ApplyState() => SetState(_state);

    /// <summary>Copies the background's present look into a state, for whoever makes templates.</summary>
    public void GrabImage(int state)
    {
        if (_background is not null && Find(state) is { } look)
            (look.Sprite, look.SpriteMaterial, look.SpriteColor) = (_background.Sprite, _background.Material, _background.Color);
    }

    public void GrabTextMesh(int state)
    {
        if (_text is not null && Find(state) is { } look)
        {
            (look.Material, look.UseGradient) = (_text.Material, _text.UseGradient);
            (look.TextColor, look.VertexGradient) = (_text.Color, _text.Gradient);
        }
    }

    public void GrabRectTransformState(int state)
    {
        if (Find(state) is not { } look)
            return;
        // Made on first use; from then on SetState moves the control for this state.
        look.Placement ??= new StateRectTransformInfo();
        look.Placement.Take((Rect)Transform);
    }

    protected override void OnCreate() => ApplyState();

    /// <summary>
    /// Clamps like SetState, so -1 finds the first state. Math.Max keeps the upper bound from
    /// falling below 0 for an empty list, which gives null.
    /// </summary>
    private GraphicState? Find(int state) => _states.ElementAtOrDefault(Math.Clamp(state, 0, Math.Max(0, _states.Count - 1)));
}

/// <summary>One look of a <see cref="GraphicStateControl"/>.</summary>
[Authored]
public sealed class GraphicState
{
    public string Name { get; set; } = "";

    public Sprite? Sprite { get; set; }

    public Material? SpriteMaterial { get; set; }

    /// <summary>
    /// Null keeps the colour that the background has.
    /// </summary>
    public Color? SpriteColor { get; set; }

    /// <summary>Of the text.</summary>
    public Material? Material { get; set; }

    public bool UseGradient { get; set; }

    public Color TextColor { get; set; } = Color.White;

    public CornerColors VertexGradient { get; set; } = new(Color.White, Color.White);

    /// <summary>Shown in this state only.</summary>
    public SceneObject? ExtraSceneObject { get; set; }

    public StateRectTransformInfo? Placement { get; set; }
}
