using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Folds the buttons that are seldom needed into one, as soon as there are several. Their keys work all the same, and a gamepad's
/// selection finds them unfolded when it walks over the HUD.
/// </summary>
public sealed class HudDrawer : HudPart
{
    /// <summary>So many stay in sight.</summary>
    private const int Few = 1;

    private readonly List<HudButtonController> _buttons = [];

    [Authored] private CanvasGroup _group;
    [Authored] private SceneObject _badge;
    [Authored] private EmotionsController _emotions;

    private bool _isOpen;

    /// <summary>Opens and closes it.</summary>
    [Authored] public Button MoreButton { get; private set; }

    /// <summary>Whether it has to be opened before the player sees a thing.</summary>
    public bool Hides(SceneObject thing) => _group.Alpha == 0 && Holds(thing);

    public bool Holds(SceneObject thing) => thing.IsWithin(_group.Owner);

    public void Open() => _isOpen = true;

    /// <returns>Whether it was open.</returns>
    public bool Close()
    {
        var wasOpen = _isOpen;
        _isOpen = false;
        return wasOpen;
    }

    protected override void OnInit()
    {
        _buttons.AddRange(_group.Owner.Down<HudButtonController>(inactive: true));
        Listen(MoreButton, nameof(Button.Clicked), () => { _isOpen = !_isOpen; });
    }

    protected override void OnLateUpdate()
    {
        if (!IsInited)
            return;
        _isOpen &= !Manager.DialogsManager.HasDialogs;
        var isFolded = CountShown(_group.Owner) > Few;
        var isSeen = !isFolded || _isOpen || _emotions.IsWheelOpen
            || (Manager.GamepadManager.GamepadNavigation.ContextRoot is { } root && Owner.IsWithin(root));
        (_group.Alpha, _group.BlocksInput) = (isSeen ? 1 : 0, isSeen);
        MoreButton.Owner.SetActive(isFolded);
        _badge.SetActive(!isSeen && HasNews());
    }

    /// <summary>Some of them are rows of badges, which may be empty.</summary>
    private static int CountShown(SceneObject row)
    {
        var count = 0;
        foreach (var child in row.Children)
        {
            if (child is { ActiveSelf: true, Transform: Rect { Size.X: > 1 } })
                count++;
        }

        return count;
    }

    private bool HasNews()
    {
        foreach (var button in _buttons)
        {
            if (button is { IsVisible: true, HasNews: true })
                return true;
        }

        return false;
    }
}
