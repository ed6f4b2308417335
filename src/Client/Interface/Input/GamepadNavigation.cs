using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Turns held directions into steps for the window that takes input. Without such a window there are none.</summary>
/// <param name="axis">The first one that is deflected counts.</param>
public sealed class GamepadNavigation(Stage stage, params GamepadAxis[] axis)
{
    private const float DeadZone = 0.5f;

    // Seconds.
    private const float StartRepeatDelay = 0.2f;
    private const float RepeatDelay = 0.1f;

    private double _nextStep;
    private (int X, int Y) _lastValue;

    /// <summary>What lies over a window and has taken its keys, the latest last, and what had them before.</summary>
    private readonly List<(SceneObject Part, SceneObject? Root, SceneObject? Selected)> _overWindow = [];

    /// <summary>A direction that was held when the window opened doesn't count until it is let go.</summary>
    private bool _isSuppressed;

    /// <summary>A step; x and y are each -1, 0 or 1.</summary>
    public event Action<int, int>? OnMove;

    public event Action? OnContextChanged;

    /// <summary>The player moves the selection. It also moves by itself, when its control has gone.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>What takes input now; none while the HUD does, which hears only hotkeys.</summary>
    public SceneObject? ContextRoot => stage.Ui.NavigationRoot.Alive() ? stage.Ui.NavigationRoot : null;

    public void SetContext(SceneObject? root)
    {
        stage.Ui.NavigationRoot = root;
        _isSuppressed = root is not null;
        OnContextChanged?.Invoke();
    }

    /// <summary>Lets keys work only a menu or a tooltip over the window, until that gives them back.</summary>
    public void TakeOver(SceneObject part)
    {
        _overWindow.Add((part, ContextRoot, stage.Ui.Selected));
        SetContext(part);
    }

    /// <summary>The window goes on where it was, unless the player has clicked elsewhere or another window has the keys by now.</summary>
    public void GiveBack(SceneObject part)
    {
        var index = _overWindow.FindIndex(each => each.Part == part);
        if (index < 0)
            return;
        var (_, root, selected) = _overWindow[index];
        _overWindow.RemoveAt(index);

        // What opened over it must not give the keys to something that has gone.
        if (index < _overWindow.Count)
            _overWindow[index] = (_overWindow[index].Part, root, selected);
        if (stage.Ui.NavigationRoot != part)
            return;
        SetContext(root);
        if (stage.Ui.Selected?.IsWithin(part) != false)
            stage.Ui.Select(selected.Alive() ? selected : null);
    }

    public bool CheckContext(SceneObject? target) => target is not null && (ContextRoot is not { } root || target.IsWithin(root));

    internal void Update()
    {
        if (ContextRoot is null)
            return;
        var direction = Direction();
        var isNew = direction != _lastValue;
        _lastValue = direction;
        if (direction == (0, 0))
            _isSuppressed = false;
        else if (!_isSuppressed && (isNew || stage.Time.RealNow > _nextStep))
        {
            _nextStep = stage.Time.RealNow + (isNew ? StartRepeatDelay : RepeatDelay);
            IsMoving = true;
            OnMove?.Invoke(direction.X, direction.Y);
            IsMoving = false;
        }
    }

    private static int Quantize(float value) => value > DeadZone ? 1 : value < -DeadZone ? -1 : 0;

    private (int X, int Y) Direction()
    {
        foreach (var candidate in axis)
        {
            var value = candidate.GetVector2();
            if ((Quantize(value.X), Quantize(value.Y)) is not (0, 0) and var direction)
                return direction;
        }

        return (0, 0);
    }
}
