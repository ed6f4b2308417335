/*
 * Shows a message by its term, in a colour for good or bad news, and plays an alpha animation on
 * it.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A short notice within a window, which fades away.</summary>
public sealed class ToastNotify : ControllerBase
{
    [Authored] private AlphaAnimation _animator;
    [Authored] private Text _message;
    [Authored] private Color _goodColor;
    [Authored] private Color _badColor;

    /// <param name="messageId">A term.</param>
    public void Show(string messageId, bool isGood)
    {
        _message.Term = messageId;
        _message.Color = isGood ? _goodColor : _badColor;
        // Played last, so that the animation begins with the new words and colour.
        _animator.Play();
    }
}
