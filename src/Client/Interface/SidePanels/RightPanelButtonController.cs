/*
 * Draws one button model and reports clicks on it. Init wires the button, then Setup binds a model
 * and Hide releases it, so the same view can serve one model after another. While bound, the
 * model's Changed event redraws the label, the warning and the produced stack, and the badge goes
 * to its own controller. A click raises Selected with the model and leaves the opening of a window
 * to the listener.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>One button of a panel beside the fullscreen window.</summary>
public sealed class RightPanelButtonController : ControllerBase, ISelectableUiElement<RightPanelButtonModel>
{
    [Authored] private Animator _animator;
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private RightPanelNotifyController _notify;
    [Authored] private Text _name;
    [Authored] private Text _warningTitle;
    [Authored] private SceneObject _warningIcon;
    [Authored] private Image? _producedIcon;
    [Authored] private Text? _producedAmount;
    [Authored] private TutorialUiHighlight _tutorialHighlight;

    private RightPanelButtonModel? _model;

    public event Action<RightPanelButtonModel>? Selected;

    public string? DialogId => _model?.GetDialogId();

    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), OnClick);

    public void Dispose() => EndListening();

    public void Setup(RightPanelButtonModel model)
    {
        // Ends the subscription to the previous model first; otherwise its Changed would go on
        // redrawing this button.
        Hide();
        _model = model;
        ListenWhileShown(model, nameof(model.Changed), UpdateView);
        // Icon and highlight are set only here, so a model whose icon changes needs another Setup;
        // Changed doesn't refresh them.
        _icon.Sprite = Stage.Assets.GetSprite(model.GetIcon());
        _animator.SetBool("highlight", model.IsCurrent);
        UpdateView();
        _notify.Setup(model.Notify);
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _notify.Setup(null);
        _model = null;
        // A null id never matches, which switches the tutorial highlight off.
        SetHighlight(null, null, null);
    }

    /// <summary>On if it leads to that window, otherwise off.</summary>
    public void SetHighlight(string? buttonId, string? localizationId, string? speakerIcon) =>
        _tutorialHighlight.SetEnabledWithText(
            buttonId is not null && buttonId == DialogId, localizationId, TextPosition.Right, true, speakerIcon);

    public void SetBlink(string buttonId)
    {
        if (buttonId == DialogId)
            _animator.SetTrigger("blink");
    }

    private void UpdateView()
    {
        if (_model is null)
            return;
        // Matches a text of at least one character. "12/20" is shown as it stands, while "" falls
        // through to the name, which is a term to be translated.
        if (_model.GetLocalizedName() is [_, ..] text)
            _name.SetLocalizedText(text);
        else
            _name.Term = _model.GetName();
        var warns = _model.HasWarning();
        // Name and warning title share the label's place, so exactly one of them is active.
        _name.Owner.SetActive(!warns);
        _warningTitle.Owner.SetActive(warns);
        _warningTitle.Value = _model.GetWarningText();
        _warningIcon.SetActive(warns);
        // Stays null for other kinds of model and while nothing is stuck, which clears the icon
        // and the amount left by an earlier model.
        var producer = _model is WorkbenchCraftLeftPanelButtonModel craft && craft.CanShowStackNotify() ? craft : null;
        _producedIcon?.ShowSprite(producer?.GetProducedStackSprite());
        _producedAmount?.Value = producer?.GetProducedStackAmount().ToStringLookup() ?? "";
    }

    private void OnClick()
    {
        if (_model is not null)
            Selected?.Invoke(_model);
    }
}
