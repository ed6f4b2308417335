/*
 * Opens when the network goes and closes when it returns, driven by `HasConnectionChange`. While
 * it is open, `OnUpdate` adds up the time and finally reveals the confirm button, which quits the
 * app.
 */
using Murvel.Platform.Stages;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Covers the game while the server can't be reached. After a while it offers to quit.</summary>
[TypeKey<DialogController>("connection_lost")]
public sealed class ConnectionLostDialogController : NoticeDialog
{
    private const float QuitAfter = 30;

    /// <summary>
    /// Starts as connected, so a first report that the network is there changes nothing.
    /// </summary>
    private bool _isConnect = true;
    private float _time;

    /// <summary>The network came or went.</summary>
    public void HasConnectionChange(bool hasNetwork)
    {
        var previous = _isConnect;
        _isConnect = hasNetwork;
        // Only a change counts. Reports of false, false, true open the window once, leave the
        // running time alone at the second and close it at the third.
        if (previous && !hasNetwork)
        {
            Stage.Log.Info("CONNECTION OFF");
            _confirmButton!.Owner.SetActive(false);
            _time = 0;
            Show();
        }
        else if (hasNetwork && !previous)
        {
            Stage.Log.Info("CONNECTION ON");
            Hide();
        }
    }

    protected override void OnUpdate()
    {
        _time += Stage.Time.Delta;
        if (_time > QuitAfter)
            _confirmButton!.Owner.SetActive(true);
    }

    protected override void OnConfirmButtonClick()
    {
        base.OnConfirmButtonClick();
        _manager.CloseApp();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }
}
