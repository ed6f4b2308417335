/*
 * Shows one switch of the auto mode settings, with an icon or a text, and keeps no state of its
 * own. Setup hands it two delegates, one that asks whether the setting is on and one that switches
 * it. While filtering is off, a lock is shown, clicks switch nothing and a tooltip explains why.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>A kind or a tier that auto mode takes or leaves. It always shows the model's answer.</summary>
public sealed class AutoUseSettingsCheckBox : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _text;
    [Authored] private SceneObject _tick;
    [Authored] private SceneObject _lock;

    private GameManager _manager = null!;
    private Func<bool> _isEnabled = null!;
    private Action _switch = null!;

    private bool IsUnlocked => _manager.RunningPlayer.AutoUseSettings.IsFiltering;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    /// <summary>
    /// Has to run before the first click, which calls both delegates. The tiers pass no icon and
    /// the types an empty text.
    /// </summary>
    public void Setup(string? icon, string text, Func<bool> isEnabled, Action onSwitch)
    {
        (_isEnabled, _switch) = (isEnabled, onSwitch);
        _icon.ShowSprite(icon);
        _text.Value = text;
        _lock.SetActive(!IsUnlocked);
        _tick.SetActive(isEnabled());
    }

    public ITooltipModel? GetTooltipModel() => IsUnlocked ? null : new VipTooltipModel("auto_settings_check_box", null, _manager.RunningWorld);

    private void OnClick()
    {
        if (IsUnlocked)
            _switch();
        // Asks again instead of flipping the tick, so a click that changed nothing leaves it as it
        // was.
        _tick.SetActive(_isEnabled());
    }
}
