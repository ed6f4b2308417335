/*
 * Switches between the current ladder and its history with two buttons, and holds the tooltip of
 * the rules. Init wires both buttons once; each of the two public Show methods then sets what a
 * click does and which buttons are visible.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The rules, and the way to the last season and back.</summary>
public sealed class LadderHistoryPanelController : ControllerBase
{
    [Authored] private Button _toHistoryLadderButton;
    [Authored] private Button _toCurrentLadderButton;
    [Authored] private TooltipProviderController _rulesButton;

    /// <summary>
    /// Shared by both buttons and read at the click. After OnHide it is null and a click does
    /// nothing.
    /// </summary>
    private Action? _onClick;

    public void Init()
    {
        Listen(_toHistoryLadderButton, nameof(Button.Clicked), () => _onClick?.Invoke());
        Listen(_toCurrentLadderButton, nameof(Button.Clicked), () => _onClick?.Invoke());
    }

    public void ShowCurrentState(LadderModel currentLadder, bool hasHistory, Action onHistoryClick)
    {
        _rulesButton.Setup(LadderTooltipBuilder.BuildTooltip(currentLadder));
        Show(isHistory: false, hasHistory, onHistoryClick);
    }

    /// <summary>
    /// Passes no history, since the player is already there; only the way back stays visible.
    /// </summary>
    public void ShowHistoryState(Action onCurrentClick) => Show(isHistory: true, hasHistory: false, onCurrentClick);

    public void OnHide() => _onClick = null;

    private void Show(bool isHistory, bool hasHistory, Action onClick)
    {
        _onClick = onClick;
        _toHistoryLadderButton.Owner.SetActive(hasHistory);
        _toCurrentLadderButton.Owner.SetActive(isHistory);
        _rulesButton.Owner.SetActive(!isHistory);
    }
}
