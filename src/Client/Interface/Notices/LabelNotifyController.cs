using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A line of text that appears and fades away.</summary>
public sealed class LabelNotifyController : Component
{
    [Authored] private Text _label;
    [Authored] private AlphaAnimation _alphaAnimation;

    /// <summary>The same text is ignored while it is still fading.</summary>
    public void Show(string text)
    {
        if (_alphaAnimation.IsPlaying && text == _label.Value)
            return;

        _label.Value = text;
        _alphaAnimation.Play();
    }

    public void Hide()
    {
        if (_alphaAnimation.IsPlaying)
            _alphaAnimation.StopAndReset();
        _alphaAnimation.SetAlpha(0);
        _label.Value = string.Empty;
    }
}
