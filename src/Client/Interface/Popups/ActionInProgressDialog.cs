using System.Collections;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Blocks the game while the server thinks. Only <see cref="IngameMaintenance"/> shows and hides it.</summary>
[TypeKey<DialogController>("action_in_progress")]
public sealed class ActionInProgressDialog : NoticeDialog
{
    private Routine? _showWithDelay;

    /// <param name="delay">Seconds in which it blocks without being seen, so that quick answers don't make it flash.</param>
    public void Show(float delay)
    {
        Show();
        if (delay > 0)
            _showWithDelay = Run(Appear(delay));
    }

    protected override void OnHide()
    {
        _showWithDelay?.Stop();
        _showWithDelay = null;
    }

    protected override void OnConfirmButtonClick()
    {
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private IEnumerator Appear(float delay)
    {
        // It appears as it is at the end of its opening.
        if (_dialogAnimation?.Clips is [var show, ..])
            _dialogAnimation.Sample(show.Name, show.Length);
        _canvasGroup.Alpha = 0;
        yield return Wait.Seconds(delay);
        _canvasGroup.Alpha = 1;
    }
}
