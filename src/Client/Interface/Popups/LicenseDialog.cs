using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>
/// What a player has to read before the game may talk to a server: a warning about a weak or old device, until it is dismissed
/// for good, and once the terms of use.
/// </summary>
public sealed class LicenseDialog
{
    /// <summary>The preference that is 1 once the terms are accepted.</summary>
    public const string License = "license";

    private const string Requirements = "system_requirements_dialog";
    private const string Deprecation = "deprecation_showed";

    /// <summary>Stands for "not again" in the preferences.</summary>
    private const int DeprecationVersion = 2;

    private GameManager _manager = null!;
    private Action? _onComplete;

    public void Init(GameManager manager, Action onComplete)
    {
        (_manager, _onComplete) = (manager, onComplete);
        if (!_manager.SystemRequirementHelper.Validate() && _manager.DialogsManager.Get<SystemRequirementsDialogController>() is { } window)
            Warn(window, _manager.SystemRequirementHelper.OsVersionValidate());
        else
            ShowTerms();
    }

    private void Warn(SystemRequirementsDialogController window, bool isOsValid)
    {
        string[] dismissed;
        if (!IsDismissed(Requirements))
            dismissed = isOsValid ? [Requirements] : [Requirements, Deprecation];
        else if (isOsValid || IsDismissed(Deprecation))
        {
            ShowTerms();
            return;
        }
        else
        {
            dismissed = [Deprecation];
            window.ShowVersionDeprecation();
        }
        window.OnConfirm += Confirm;
        window.Show();

        void Confirm(bool notAgain)
        {
            window.OnConfirm -= Confirm;
            if (notAgain)
                Remember(DeprecationVersion, dismissed);
            ShowTerms();
        }
    }

    private void ShowTerms()
    {
        if (_manager.Stage.Preferences.GetInt(License) >= 1 || _manager.DialogsManager.Get<LicenseDialogController>() is not { } window)
        {
            Complete();
            return;
        }
        window.OnConfirm += Accept;
        window.Show();

        void Accept()
        {
            window.OnConfirm -= Accept;
            Remember(1, License);
            Complete();
        }
    }

    private bool IsDismissed(string key) => _manager.Stage.Preferences.GetInt(key) == DeprecationVersion;

    private void Remember(int value, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            _manager.Stage.Preferences.Set(key, value);
        _manager.Stage.Preferences.Save();
    }

    private void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
