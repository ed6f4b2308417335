using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets up and down scroll a long text. Lists need nothing of the kind: a scroll view follows the selection.</summary>
public sealed class GamepadTextScroll : ControllerBase
{
    [Authored] private ScrollView _scrollRect;

    /// <summary>Canvas units a second.</summary>
    [Authored] private float _speed = 300;

    protected override void OnEnable() =>
        ListenWhileShown(GamepadManager.Instance?.GamepadNavigation, nameof(GamepadNavigation.OnMove), OnMove);

    private void OnMove(int x, int y)
    {
        var position = _scrollRect.NormalizedPosition.Y;
        if (((y < 0 && position > 0) || (y > 0 && position < 1)) && GamepadManager.Instance?.GamepadNavigation.CheckContext(Owner) == true)
            _scrollRect.Velocity = new Vector2(0, -_speed * y);
    }
}
