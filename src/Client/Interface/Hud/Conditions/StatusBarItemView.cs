using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The icon of one condition, on a ground that tells whether it is good or bad.</summary>
public sealed class StatusBarItemView : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _background;
    [Authored] private Sprite _positiveIcon;
    [Authored] private Sprite _negativeIcon;
    [Authored] private Color _positiveColor;
    [Authored] private Color _negativeColor;
    [Authored] private Text _counter;
    [Authored] private UiAnimator _animator;

    /// <param name="counter">How many of it there are.</param>
    /// <param name="isFading">It blinks, as it is about to end.</param>
    public void Setup(StatusBarItemViewDescription description, int counter, bool isFading)
    {
        _icon.Sprite = Stage.Assets.GetSprite(description.Icon);
        (_background.Sprite, _background.Color) =
            description.IsPositive ? (_positiveIcon, _positiveColor) : (_negativeIcon, _negativeColor);
        if (counter > 1)
            _counter.ShowNumber(counter, "x");
        else
            _counter.Value = "";
        if (!isFading)
            _animator.Sample("fading", 0);
        else if (!_animator.IsIn("fading"))
            _animator.Play("fading");
    }
}
