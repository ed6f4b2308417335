using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>
/// Asks for the right to write files, for a build whose system doesn't give it by itself. Who has refused for good is led to the system's
/// settings, and whoever says no there has to close the game.
/// </summary>
public sealed class AndroidPermissionDialog
{
    private const string Write = "android.permission.WRITE_EXTERNAL_STORAGE";
    private const string Read = "android.permission.READ_EXTERNAL_STORAGE";
    private const string Request = "write_permission_1";
    private const string Settings = "write_permission_2";

    private readonly GameManager _manager;
    private readonly AndroidBuddy _buddy;
    private string _dialogState = string.Empty;
    private bool _isAlertOpen;
    private Action? _onComplete;

    public AndroidPermissionDialog(GameManager manager, AndroidBuddy buddy)
    {
        (_manager, _buddy) = (manager, buddy);
        buddy.OnAlertCallback += OnAlertAnswer;
        buddy.OnAndroidPermissionCallback += _ => ContinueAfter(Request);
        manager.OnApplicationFocus += () => ContinueAfter(Settings);
    }

    /// <param name="onComplete">Called once the permission is there.</param>
    public void Init(Action onComplete)
    {
        _onComplete = onComplete;
        StartDialog();
    }

    private void StartDialog()
    {
        _manager.LogInfo("StartDialog");
        if (_buddy.GetAndroidPermissionStatus(Write) == AndroidBuddy.Granted)
        {
            var onComplete = _onComplete;
            _onComplete = null;
            onComplete?.Invoke();
        }
        else if (_buddy.GetAndroidShouldShowPermissionRationale(Write))
        {
            _manager.LogInfo("ShowGetPermissionDialog");
            Ask(Request, "permission_dialog_ok_button_label");
        }
        else
        {
            _manager.LogInfo("ShowChangeAndroidSettingsDialog  stack = " + Environment.StackTrace);
            Ask(Settings, "permission_dialog_settings_button_label");
        }
    }

    private void Ask(string state, string positiveLabel)
    {
        (_dialogState, _isAlertOpen) = (state, true);
        _buddy.ShowNativeAlert(new DialogConfig(
            state, "permission_dialog_title".ToLocalized(), "permission_dialog_message".ToLocalized(), positiveLabel.ToLocalized(),
            "permission_dialog_exit_button_label".ToLocalized()));
    }

    private void OnAlertAnswer(bool isPositive)
    {
        if (!_isAlertOpen)
            return;

        _isAlertOpen = false;
        if (!isPositive)
            _manager.CloseApp();
        else if (_dialogState == Request)
            _buddy.RequestAndroidPermissions(Write, Read);
        else
            _buddy.GotoAppSettings();
    }

    /// <summary>The system has answered, or the player is back from its settings.</summary>
    private void ContinueAfter(string state)
    {
        if (!_isAlertOpen && _onComplete is not null && _dialogState == state)
            StartDialog();
    }
}
