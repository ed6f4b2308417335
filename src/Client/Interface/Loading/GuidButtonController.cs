using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// The player's id, that of the linked account and the build, which players quote when they ask for help. A click copies the first one.
/// </summary>
public sealed class GuidButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _uid;
    [Authored] private Text _build;

    private GameManager? _manager;

    public void Init(GameManager manager)
    {
        _manager = manager;
        EndListeningWhileShown();
        ListenWhileShown(manager.SocialServices, nameof(SocialServices.OnChangeConnectionStatus), (ISocialService _) => RefreshPlayerSupportInfo());
        RefreshPlayerSupportInfo();
    }

    public void RefreshPlayerSupportInfo()
    {
        if (_manager is null)
            return;
        _uid.Value = _manager.PlayerUid;
        var socialId = _manager.SocialId;
        _build.Value = $"{(socialId.Length > 0 ? "/" : "")}{socialId}  v.{_manager.Settings.BuildVersion} ({_manager.Settings.BuildNumber})";
    }

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), Copy);

    private void Copy()
    {
        if (_uid.Value.Length > 0)
            Stage.Input.Clipboard = _uid.Value;
    }
}
