/*
 * Puts a label's text on the clipboard and shows a notification. A click on this object and a
 * click on the optional button both end in Copy.
 */
using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Copies a label's text when it, or a button, is clicked.</summary>
public sealed class ClipboardHandler : ControllerBase, IPointerClickHandler
{
    [Authored] private Text? _label;

    /// <summary>Tells that it was copied.</summary>
    [Authored] private TweenAnimation? _copiedNotification;

    [Authored] private Button? _button;

    public void OnPointerClick(PointerEvent pointer) => Copy();

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), Copy);

    private void Copy()
    {
        if (_label is null)
        {
            Stage.Log.Error("label is not assigned!", this);
            return;
        }
        var text = _label.Value;
        // An empty label leaves the clipboard as it was and shows no notification.
        if (text.Length == 0)
            return;
        // Works on the local text, so the label itself keeps what it displays.
        if (_label.RightToLeft)
            TextHelper.FixRTLIfNeeded(ref text);
        Stage.Input.Clipboard = text;
        _copiedNotification?.Owner.SetActive(true);
        _copiedNotification?.Play();
    }
}
