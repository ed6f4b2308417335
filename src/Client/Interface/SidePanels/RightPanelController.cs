using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// A line of buttons that lead from the fullscreen window to others. The host has two: the "right" one, drawn along the top, is
/// for the families of windows, the left one for the tabs within a family.
/// </summary>
public sealed class RightPanelController : ControllerBase
{
    [Authored] private Button? _closeButton;
    [Authored] private Button? _backButton;
    [Authored] private Button _nextButton;
    [Authored] private Button _prevButton;

    /// <summary>It is shown even when there is nothing to choose between.</summary>
    [Authored] private bool _alwaysVisible;

    [Authored] private RightPanelButtonController _buttonPrefab;
    [Authored] private SceneObject _buttonsRoot;

    private readonly List<RightPanelButtonModel> _models = [];
    private SelectableUiList<RightPanelButtonController, RightPanelButtonModel> _controllers = null!;
    private GameManager _manager = null!;

    public event Action? OnClose;

    public event Action? OnBack;

    public bool IsVisible => Owner.ActiveSelf;

    public void Init(GameManager manager, DialogContextManager contexts, IEnumerable<RightPanelButtonDescription> records)
    {
        _manager = manager;
        _controllers = new(_buttonPrefab, _buttonsRoot, manager);
        _controllers.Selected += OnButtonClick;
        Listen(_nextButton, nameof(Button.Clicked), () => Step(1));
        Listen(_prevButton, nameof(Button.Clicked), () => Step(-1));
        Listen(_closeButton, nameof(Button.Clicked), () => OnClose?.Invoke());
        Listen(_backButton, nameof(Button.Clicked), () => OnBack?.Invoke());
        _models.AddRange(records.Select(RightPanelButtonFactory.Create));
        _models.ForEach(model => model.Init(manager, contexts));
        Owner.SetActive(false);
    }

    public void Dispose()
    {
        Hide();
        EndListening();
        _controllers.Dispose();
        _models.Clear();
    }

    /// <summary>Fills the panel for the window that was just shown, if that wants it.</summary>
    public void Show(bool isVisible)
    {
        if (!isVisible)
            return;
        _models.ForEach(static model => model.Setup());
        var visible = _models.FindAll(static model => model.IsVisible);
        Owner.SetActive(visible.Count > 1 || _alwaysVisible);
        // Steps lead on from the current one.
        var canStep = visible.Count > 1 && visible.Exists(static model => model.IsCurrent);
        _prevButton.Owner.SetActive(canStep);
        _nextButton.Owner.SetActive(canStep);
        _controllers.Fill(visible, static (view, model) => view.Setup(model));
    }

    public void Hide()
    {
        _models.ForEach(static model => model.Hide());
        foreach (var view in _controllers)
            view.Hide();
        Owner.SetActive(false);
    }

    /// <summary>Puts the back button in the place of the close button, or the reverse.</summary>
    public void UseBackButton(bool value)
    {
        _backButton?.Owner.SetActive(value);
        _closeButton?.Owner.SetActive(!value);
    }

    public void SetHighlight(string? buttonId, string? localizationId, string? speakerIcon)
    {
        foreach (var view in _controllers)
            view.SetHighlight(buttonId, localizationId, speakerIcon);
    }

    public void SetBlink(string buttonId)
    {
        foreach (var view in _controllers)
            view.SetBlink(buttonId);
    }

    private void OnButtonClick(RightPanelButtonModel model)
    {
        if (model.IsCurrent || _manager.Player?.Character.Actions.Peek().BlockUi == true)
            return;
        if (model.GetContext() is not { } context || !context.AllowedDialogIds.Contains(model.GetDialogId()))
            return;
        _manager.DialogsManager.PlaySound(UiSounds.Click);
        if (model.Description.IsLeft)
            context.DialogId = model.GetDialogId();
        _manager.DialogsManager.ShowFullscreenDialog(context);
    }

    /// <summary>It stops at both ends.</summary>
    private void Step(int direction)
    {
        var visible = _models.FindAll(static model => model.IsVisible);
        if (visible.FindIndex(static model => model.IsCurrent) is >= 0 and var at && visible.ElementAtOrDefault(at + direction) is { } next)
            OnButtonClick(next);
    }
}
