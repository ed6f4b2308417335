/*
 * Connects the controls of the settings window with the managers behind them. OnInit attaches the
 * handlers and hides what the store or device doesn't offer, OnShow loads the current values into
 * the controls, and a change goes straight to its manager. There is no separate step to apply or
 * cancel. Many handlers pass through Bind or Click for the click sound, and Store writes a switch
 * to the preferences and returns it for immediate use.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>The player's options. Each is kept by the manager that it belongs to; the window only shows and changes them.</summary>
[TypeKey<DialogController>("settings")]
public sealed class SettingsDialog : ModalDialogController
{
    private const int LowFps = 30;
    private const int HighFps = 60;

    /// <summary>Presses of the hidden button that pass before it offers to reset the progress.</summary>
    private const int SilentResetPresses = 10;

    [Authored] private GuidButtonController _guidButtonController;
    [Authored] private ToggleWithGO _musicToggle;
    [Authored] private ToggleWithGO _soundToggle;
    [Authored] private VolumeController _musicVolume;
    [Authored] private VolumeController _soundVolume;
    [Authored] private ToggleWithGO _targetFpsToggle;
    [Authored] private ToggleWithGO _vibrationToggle;
    [Authored] private ToggleWithGO _fullscreenToggle;

    /// <summary>In the order of <see cref="QualityType"/>.</summary>
    [Authored] private List<Toggle> _qualityToggles = [];

    [Authored] private Button _keysButton;
    [Authored] private Button _languageSelectButton;
    [Authored] private Text _currentLanguage;
    [Authored] private Button _resetProgressButton;
    [Authored] private Button _devBlogButton;
    [Authored] private Button _discordButton;
    [Authored] private Button _termsOfUseButton;
    [Authored] private Button _privacyPolicyButton;
    [Authored] private Button _moreInfoButton;
    [Authored] private Button _quitButton;
    [Authored] private Button _helpButton;
    [Authored] private Button _reportButton;
    [Authored] private Button _accountButton;
    [Authored] private Button _privacyButton;
    [Authored] private ToggleWithGO _remindersToggle;
    [Authored] private SceneObject _vipPanel;
    [Authored] private ToggleWithGO _vipBadge;
    [Authored] private ToggleWithGO _vipSpeed;

    /// <summary>
    /// Counts presses for OnResetProgress. Neither OnShow nor OnHide clears it, so presses add up
    /// when the same window is closed and opened again.
    /// </summary>
    private int _resetProgressCounter;

    private SoundManager Sound => _manager.SoundManager;

    /// <summary>
    /// Null while there is no player, so the code that uses it has to allow for that.
    /// </summary>
    private VipsModel? Vips => _manager.Player?.Vips;

    private QualityManager Quality => _manager.QualityManager;

    public override void SelectDefaultControl() => _soundToggle.Toggle.Select();

    protected override void OnInit()
    {
        // The toggle means "on" while the preference means "muted", hence the negation. Store
        // saves the value and hands it on, so the saved and the applied state agree.
        Bind(_musicToggle, isOn => Sound.SetMusicMute(Store(SoundManager.MusicMutePreference, !isOn)));
        Bind(_soundToggle, isOn => Sound.SetSoundMute(Store(SoundManager.SoundMutePreference, !isOn)));
        Listen(_musicVolume, nameof(VolumeController.Changed), (float share) => SetVolume(SoundManager.MusicVolumePreference, share));
        Listen(_soundVolume, nameof(VolumeController.Changed), (float share) => SetVolume(SoundManager.SoundVolumePreference, share));
        // On means 60 and off means 30. OnShow shows the toggle as on only when the target is
        // exactly 60.
        Bind(_targetFpsToggle, isOn => Quality.SetupTargetFps(isOn ? HighFps : LowFps));
        Bind(_fullscreenToggle, Quality.SetFullscreen);
        // The manager is given whether vibration is disabled, the opposite of the toggle.
        Bind(_vibrationToggle, isOn => _manager.VibrationManager.SetVibrationSettings(!isOn));
        // The position in the list is the quality level that OnQualityChange passes on, so
        // reordering the toggles would change what they select.
        foreach (var (level, toggle) in _qualityToggles.Index())
            Listen(toggle, nameof(Toggle.Changed), (bool isOn) => OnQualityChange(level, isOn));

        // Read once here, and both the visibility of the link buttons and their handlers use this
        // object. An empty address hides its button.
        var links = StoreConfig.Of(Stage);
        _devBlogButton.Owner.SetActive(links.DevBlogUrl.Length > 0 && StoreConfig.ConfiguredSocialType != TypeSocial.CafeBazaar);
        _discordButton.Owner.SetActive(links.DiscordUrl.Length > 0);
        _termsOfUseButton.Owner.SetActive(links.TermsOfUseUrl.Length > 0);
        _privacyPolicyButton.Owner.SetActive(links.LicenseUrl.Length > 0);
        _targetFpsToggle.Owner.SetActive(StoreConfig.ConfiguredSocialType != TypeSocial.WinStore);
        _vibrationToggle.Owner.SetActive(_manager.VibrationManager.IsSupported());
        Listen(_devBlogButton, nameof(Button.Clicked), () => Click(links.RedirectToDevBlog));
        Listen(_discordButton, nameof(Button.Clicked), () => Click(links.RedirectToDiscord));
        Listen(_termsOfUseButton, nameof(Button.Clicked), links.OpenTermsOfUseUrl);
        Listen(_privacyPolicyButton, nameof(Button.Clicked), links.OpenLicenseUrl);
        Listen(_keysButton, nameof(Button.Clicked), () => _manager.DialogsManager.Get<KeysDialog>()?.Show());
        Listen(_languageSelectButton, nameof(Button.Clicked), OnLanguageSelectClick);
        Listen(_resetProgressButton, nameof(Button.Clicked), OnResetProgress);
        Listen(_quitButton, nameof(Button.Clicked), () => _manager.SystemMessageDialog.ShowCloseApp());
        Bind(_vipBadge, isOn => OnVipChange(isOn, _manager.AnalyticsManager.SendVipDisableBadge));
        Bind(_vipSpeed, isOn => OnVipChange(isOn, _manager.AnalyticsManager.SendVipDisableBoostSpeed));
        // The preference stores "disabled", so turning reminders on writes 0.
        Bind(_remindersToggle, isOn => Store(DesktopNotificationsManager.DisabledKey, !isOn));
        Listen(_helpButton, nameof(Button.Clicked), _manager.SupportManager.OpenHelpCenter);
        Listen(_reportButton, nameof(Button.Clicked), OnReportClick);
        Listen(_accountButton, nameof(Button.Clicked), () => Click(() => _manager.DialogsManager.Get<SettingsAccountDialog>()?.Show()));
        Listen(_privacyButton, nameof(Button.Clicked), () => _manager.ConsentManager.ConsentBehavior.ShowGDPRDialog());
        Listen(_moreInfoButton, nameof(Button.Clicked), () => _manager.WebShop?.OpenBrackmorHub());
    }

    protected override void OnShow()
    {
        // Without a device profile the limit is Ultra. If the highest level is 2, the toggles 0, 1
        // and 2 are shown and the later ones hidden.
        var highest = (int)(_manager.DeviceProfilesManager.CurrentDeviceProfile?.Settings.MaxQualityLevel ?? QualityType.Ultra);
        foreach (var (level, toggle) in _qualityToggles.Index())
            toggle.Owner.SetActive(level <= highest);
        _qualityToggles[(int)Quality.CurrentQualityType].SetSilently(true);
        _musicToggle.SetValue(!Sound.IsMusicMute);
        _soundToggle.SetValue(!Sound.IsSoundMute);
        _musicVolume.SetValue(Sound.GetVolume(SoundManager.MusicVolumePreference));
        _soundVolume.SetValue(Sound.GetVolume(SoundManager.SoundVolumePreference));
        _targetFpsToggle.SetValue(Quality.TargetFps == HighFps);
        _fullscreenToggle.SetValue(Stage.Display is { IsFullscreen: true });
        _vibrationToggle.SetValue(!_manager.VibrationManager.IsVibrationDisabled);
        _remindersToggle.SetValue(_manager.Reminders.IsNotificationsEnabled);
        _privacyButton.Owner.SetActive(_manager.ConsentManager.ConsentBehavior.IsConsentFormSupported);
        // Account and help need a player, and the settings can be shown without one.
        _accountButton.Owner.SetActive(_manager.Player is not null);
        _helpButton.Owner.SetActive(_manager.Player is not null);
        _moreInfoButton.Owner.SetActive(_manager.WebShop is { HasHub: true });
        _guidButtonController.Init(_manager);
        ShowLanguage();
        UpdateVipSettingsVisual();
        // Redraws the VIP part when VIP starts or ends while the window is open.
        ListenWhileShown(Vips?.Global, nameof(VipModel.OnActiveChanged), UpdateVipSettingsVisual);
    }

    /// <summary>
    /// Store saves its own values at once; this also writes out other preferences that are still
    /// unsaved when the window closes.
    /// </summary>
    protected override void OnHide() => Stage.Preferences.Save();

    /// <summary>
    /// The click is played before the change, so turning the sound off is still heard.
    /// </summary>
    private void Bind(ToggleWithGO toggle, Action<bool> change) => Listen(toggle, nameof(toggle.OnValueChanged), (bool isOn) =>
    {
        Sound.PlayClickSound();
        change(isOn);
    });

    private void Click(Action act)
    {
        Sound.PlayClickSound();
        act();
    }

    /// <summary>The report's picture is to show the game.</summary>
    private void OnReportClick()
    {
        Hide();
        Click(() => _manager.DialogsManager.Get<BugReportDialog>()?.CreateReport());
    }

    /// <summary>The click lets the player hear it.</summary>
    private void SetVolume(string preference, float share)
    {
        // The volume is set first, so that the click is played at the new level.
        Sound.SetVolume(preference, share);
        Sound.PlayClickSound();
    }

    /// <summary>
    /// Writes 1 for true and 0 for false, and returns the value unchanged so that it can be passed
    /// on in the same expression.
    /// </summary>
    private bool Store(string key, bool value)
    {
        Stage.Preferences.Set(key, value ? 1 : 0);
        Stage.Preferences.Save();
        return value;
    }

    private void OnQualityChange(int level, bool isOn)
    {
        Sound.PlayClickSound();
        // A toggle that goes off only clicks. The level is set by the one that goes on.
        if (isOn)
            Quality.Setup(level);
    }

    private void ShowLanguage() => _currentLanguage.SetLocalizedText(DefaultSelectionLanguageProvider.NameOf(Translator.CurrentLanguage));

    /// <summary>
    /// Reports only a switch-off while VIP is active. The choice isn't stored here: the update
    /// afterwards sets both toggles from the model again.
    /// </summary>
    private void OnVipChange(bool isOn, Action report)
    {
        if (!isOn && Vips?.Global.IsActive == true)
            report();
        UpdateVipSettingsVisual();
    }

    /// <summary>Both features are switched off at present, whatever the player chooses.</summary>
    private void UpdateVipSettingsVisual()
    {
        // False both without a player and with inactive VIP. When it is true, Vips can't be null,
        // which the two lines with "Vips!" rely on.
        var isActive = Vips?.Global.IsActive == true;
        // Players without active VIP see the panel too once they have reached the minimum level.
        _vipPanel.SetActive(isActive || Vips?.Legacy.IsReachedMinLevelToShowVip() == true);
        _vipBadge.SetValue(isActive && Vips!.Legacy.IsBadgeShown);
        _vipSpeed.SetValue(isActive && Vips!.Legacy.IsSpeedBoostEnabled);
    }

    private void OnLanguageSelectClick()
    {
        var languages = new DefaultSelectionLanguageProvider();
        _manager.DialogsManager.Get<OptionSelectDialogController>()?.Show(
            languages.LanguageTerms, languages.Languages.IndexOf(languages.DefaultLanguageCode), option =>
            {
                // The names were built from Language.All in its order, so the option's position
                // can be used as an index there.
                _manager.ChooseLanguage(Language.All[option]);
                ShowLanguage();
            });
    }

    private void OnResetProgress()
    {
        // The counter is compared before it is raised: presses 1 to 10 see 0 to 9 and do nothing,
        // and the eleventh sees 10 and goes on. It then starts from 0 again, whatever the player
        // answers.
        if (_resetProgressCounter++ < SilentResetPresses)
            return;
        _resetProgressCounter = 0;
        Sound.PlayClickSound();
        _manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowYesNo(
            "ui_settings_cheat_reset_progress_header", "ui_settings_cheat_reset_progress", _manager.ResetProgressAndQuit);
    }
}
