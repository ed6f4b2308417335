using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets up and down scroll a long text. Lists need nothing of the kind: a scroll view follows the selection.</summary>
public sealed class GamepadTextScroll : ControllerBase
{
    /// <summary>Of the whole way, at once.</summary>
    private const float Step = 0.001f;

    [Authored] private ScrollView _scrollRect;

    /// <summary>Canvas units a second.</summary>
    [Authored] private float _speed = 300;

    protected override void OnEnable() =>
        ListenWhileShown(GamepadManager.Instance?.GamepadNavigation, nameof(GamepadNavigation.OnMove), OnMove);

    private void OnMove(int x, int y)
    {
        if (GamepadManager.Instance?.GamepadNavigation.CheckContext(Owner) != true)
            return;
        var position = Math.Clamp(_scrollRect.NormalizedPosition.Y + y * Step, 0, 1);
        _scrollRect.NormalizedPosition = _scrollRect.NormalizedPosition with { Y = position };
        if ((y < 0 && position > 0) || (y > 0 && position < 1))
            _scrollRect.Velocity = new Vector2(0, -_speed * y);
    }
}
