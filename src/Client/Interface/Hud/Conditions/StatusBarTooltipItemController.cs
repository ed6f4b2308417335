/*
 * Writes one condition into a tooltip row: a header, up to two descriptions with an icon each, a
 * countdown and a separator. Setup sets every part anew and switches off what the model has
 * nothing for, so the same row can serve another condition later.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One condition in a tooltip: what it does, and for how long.</summary>
public sealed class StatusBarTooltipItemController : ControllerBase
{
    [Authored] private Text _header;
    [Authored] private StatusBarItemView _itemView;
    [Authored] private Text _description;
    [Authored] private StatusBarItemView _itemView2;
    [Authored] private Text _description2;
    [Authored] private SceneObject _description2Root;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private SceneObject _separator;

    public void Setup(StatusBarTooltipItemModel model, bool showSeparator)
    {
        _header.SetLocalizedText(model.Header);
        Show(_itemView, _description, model.ViewDescription, model.Description);
        Show(_itemView2, _description2, model.ViewDescription2, model.Description2);
        _description2Root.SetActive(model.ViewDescription2 is not null);
        // A condition without an end arrives as int.MinValue and one without a time as 0, so
        // neither shows a timer. Nor does 0.9 seconds, which was cut to 0.
        _timer.Owner.SetActive(model.RemainingTime > 0);
        if (model.RemainingTime > 0)
            _timer.Setup(model.RemainingTime);
        _separator.SetActive(showSeparator);
    }

    public void Hide() => _timer.Hide();

    private static void Show(StatusBarItemView icon, Text label, StatusBarItemViewDescription? view, string? text)
    {
        icon.Owner.SetActive(view is not null);
        if (view is not null)
            icon.Setup(view, 0, isFading: false);
        // Emptied on null, or a reused row would keep its former words.
        label.SetLocalizedText(text ?? "");
    }
}
