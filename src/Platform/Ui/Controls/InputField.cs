using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>A line of text, or several, that the player writes. While it is selected it receives the keyboard.</summary>
public class InputField : Selectable, IDragHandler, ISubmitHandler
{
    private readonly TextEditor _editor = new();
    private InputMarks? _marks;
    private string _before = "";
    private bool _isFocused;
    private long _focusedAtFrame = -1;

    /// <summary>The text changed, by the player or from code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter.</summary>
    public event Action<string>? Submitted;

    public event Action? FocusGained;

    public event Action? FocusLost;

    [Authored]
    public Text? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Text? Placeholder { get; set; }

    public string Value
    {
        get => _editor.Text;
        set
        {
            if (_editor.Replace(value))
                Show();
        }
    }

    /// <summary>Most characters that can be written; 0 for no limit.</summary>
    public int CharacterLimit
    {
        get => _editor.Limit;
        set => _editor.Limit = value;
    }

    /// <summary>Enter makes a new line.</summary>
    public bool MultiLine { get; set; }

    /// <summary>Sees the text so far, the place and the character that is added there; its answer is added, '\0' rejects it.</summary>
    [NotAuthored]
    public Func<string, int, char, char>? Validator
    {
        get => _editor.Validator;
        set => _editor.Validator = value;
    }

    public bool IsFocused => _isFocused;

    /// <summary>Nothing was written since it has the keyboard, so Escape has nothing to take back.</summary>
    public bool IsUntouched => Value == _before;

    /// <summary>Gives it the keyboard, with all its text selected.</summary>
    public void ActivateInputField()
    {
        Select();
        OnSubmit();
        _editor.SelectAll();
        Show();
    }

    public override void OnSelect()
    {
        if (!IsInteractable)
            return;
        (_isFocused, _focusedAtFrame) = (true, Stage.Time.FrameCount);
        _before = Value;
        if (Stage.Input.Touches.Count == 0)
            _editor.SelectAll();
        Show();
        FocusGained?.Invoke();
    }

    public override void OnDeselect()
    {
        if (!_isFocused)
            return;
        _isFocused = false;
        _editor.MoveTo(_editor.Caret, select: false);
        Show();
        FocusLost?.Invoke();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OnSubmit();
        if (!_isFocused)
            return;
        _editor.MoveTo(IndexAt(pointer.Position), Stage.Input.Held(Key.LeftShift) || Stage.Input.Held(Key.RightShift));
        Show();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isFocused)
            return;
        _editor.MoveTo(IndexAt(pointer.Position), select: true);
        Show();
    }

    /// <summary>Takes the keyboard again after Escape.</summary>
    public void OnSubmit()
    {
        if (!_isFocused && Stage.Ui.Selected == Owner)
            OnSelect();
    }

    protected override void OnCreate()
    {
        if (Label is null)
            return;
        Label.RichText = false;
        Label.Wrap = MultiLine;
        // The copy of a field that was in use has them already.
        _marks = Label.Owner.Down<InputMarks>(inactive: true).FirstOrDefault() ?? AddMarks(Label.Owner);
        (_marks.Label, _marks.Editor) = (Label, _editor);
        if (_editor.Text.Length == 0)
            _editor.Replace(Label.Value);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _editor.Changed += Report;
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _editor.Changed -= Report;
    }

    protected override void OnUpdate()
    {
        // The key that gave it the keyboard isn't meant for the text.
        if (!_isFocused || _focusedAtFrame == Stage.Time.FrameCount)
            return;
        var input = Stage.Input;
        _marks?.Blink(Stage.Time.RealNow);
        if (input.Pressed(Key.Escape))
            Cancel();
        else if (input.Pressed(Key.Enter) || input.Pressed(Key.NumPadEnter))
            Enter();
        else if (input.Pressed(Key.Up) || input.Pressed(Key.Down))
            OnDeselect(); // Keeps what was written, and the arrows are free to lead on.
        else if (_editor.Handle(input))
            Show();
    }

    private static InputMarks AddMarks(SceneObject label)
    {
        var marks = new SceneObject(label.Stage, "marks", label);
        ((Rect)marks.Transform).Stretch();
        return marks.Add<InputMarks>(made => made.RaycastTarget = false);
    }

    /// <summary>Takes back what was written, and the next time lets go of the keyboard. The field stays selected.</summary>
    private void Cancel()
    {
        if (Value == _before)
            OnDeselect();
        else
            Value = _before;
    }

    private void Enter()
    {
        if (!MultiLine)
        {
            Submitted?.Invoke(Value);
            return;
        }
        _editor.Insert("\n");
        Show();
    }

    private void Report() => Changed?.Invoke(Value);

    private void Show()
    {
        if (Label is null)
            return;
        Label.Value = Value;
        if (Placeholder is not null)
            Placeholder.Enabled = Value.Length == 0;
        if (_marks is null)
            return;
        _marks.IsShown = _isFocused;
        _marks.Restart(Stage.Time.RealNow);
        KeepCaretInView();
    }

    /// <summary>Shifts a text that is longer than the field. While nobody writes, it begins at its beginning.</summary>
    private void KeepCaretInView()
    {
        if (MultiLine || Label!.Rect.ParentRect is not { } window)
            return;
        var (caret, width) = (Label.PositionOf(_editor.Caret).X, window.Size.X);
        var shift = Label.Rect.AnchoredPosition.X;
        shift = Math.Clamp(shift, 4 - caret, Math.Max(4 - caret, width - 4 - caret));
        if (!_isFocused || Label.PreferredSize.X < width)
            shift = 0;
        Label.Rect.AnchoredPosition = new Vector2(Math.Min(0, shift), Label.Rect.AnchoredPosition.Y);
    }

    private int IndexAt(Vector2 screen) => Label?.IndexAt(screen) ?? 0;
}
