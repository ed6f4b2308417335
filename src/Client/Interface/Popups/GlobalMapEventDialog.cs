/*
 * Shows an event with its icon and a count-down, and reports through one of two callbacks how the
 * player left. The show button leads to `onShow`; the confirm button, the background and the
 * native return lead to `onCancel`. Each of these goes through `Close`, which hides the window
 * before it calls back.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Announces an event on the map, with the time until it is due.</summary>
[TypeKey<DialogController>("global_map_event")]
public sealed class GlobalMapEventDialog : ModalDialogController
{
    [Authored] private Text _descriptionLocalize;
    [Authored] private Text _headerLocalize;
    [Authored] private SceneObject _timerRoot;
    [Authored] private Text _timerLocalize;
    [Authored] private Button _showButton;
    [Authored] private Image _icon;

    private Action? _onShow;
    private Action? _onCancel;
    private Routine? _timerUpdate;

    /// <param name="ts">By the server's clock; 0 for no count-down.</param>
    /// <param name="onCancel">Called however else it is closed.</param>
    public void Show(string textTerm, string headerTerm, string iconId, double ts, Action? onShow, Action? onCancel)
    {
        (_descriptionLocalize.Term, _headerLocalize.Term, _onShow, _onCancel) = (textTerm, headerTerm, onShow, onCancel);
        _icon.Sprite = Stage.Assets.GetSprite(iconId);
        _timerRoot.SetActive(ts > 0);
        Show();
        // If `Show` is called again, the earlier count-down must not go on writing to the same
        // label.
        _timerUpdate?.Stop();
        _timerUpdate = Run(CountDown(ts));
    }

    /// <summary>
    /// The field is read at the click, so listening once serves the callback of every later `Show`.
    /// </summary>
    protected override void OnInit() => Listen(_showButton, nameof(Button.Clicked), () => Close(_onShow));

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        _timerUpdate?.Stop();
        (_onShow, _onCancel) = (null, null);
    }

    protected override void OnConfirmButtonClick()
    {
        _manager.DialogsManager.PlaySound(ConfirmClick);
        Close(_onCancel);
    }

    protected override void OnBackgroundButtonClick()
    {
        _manager.DialogsManager.PlaySound(CancelClick);
        Close(_onCancel);
    }

    protected override void OnNativeReturn() => Close(_onCancel);

    /// <summary>
    /// Runs until it is stopped, even once the time is up. With `ts` at 100 it shows 4 at a clock
    /// of 96 and nothing from 100 on; a `ts` of 0 leaves the label empty.
    /// </summary>
    private IEnumerator CountDown(double ts)
    {
        while (true)
        {
            if (ts - _manager.TsNow.Now is > 0 and var left)
                _timerLocalize.SetTimePeriod(left);
            else
                _timerLocalize.Value = "";
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// The caller reads the callback from its field before `Hide` makes `OnHide` clear it, so the
    /// argument is still valid here.
    /// </summary>
    private void Close(Action? then)
    {
        Hide();
        then?.Invoke();
    }
}
