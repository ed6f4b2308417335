/*
 * Fills an icon and a line of text from the model, then closes itself three seconds after it is
 * shown. Show starts a routine that waits and then calls Hide. A Hide that comes earlier stops
 * that routine, so that it can't cut short a later showing.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells in one line how the player's murvel is, and goes away by itself.</summary>
public sealed class MurvelStatusTooltip : AbstractTooltipController
{
    /// <summary>Seconds.</summary>
    private const float ShowTime = 3;

    [Authored] private Image _icon;
    [Authored] private Text _text;

    private Routine? _delayedHide;

    public override void Show()
    {
        base.Show();
        StartDelayedHide();
    }

    public override void Hide()
    {
        StopDelayedHide();
        base.Hide();
    }

    protected override void OnBuildTooltip(ITooltipModel model, bool dontCapsHeader)
    {
        // A model of another type leaves the icon and text as they were.
        if (model is not MurvelStatusTooltipModel status)
            return;
        // A null or empty icon name switches off the icon's whole object, not just its sprite.
        _icon.Owner.SetActive(!string.IsNullOrEmpty(status.Icon));
        _icon.Sprite = Stage.Assets.GetSprite(status.Icon);
        _text.Term = status.Text;
    }

    private void StartDelayedHide() => _delayedHide = Run(HideLater());

    private void StopDelayedHide() => _delayedHide?.Stop();

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(ShowTime);
        Hide();
    }
}

/// <param name="Text">A term.</param>
public sealed record MurvelStatusTooltipModel(string? Icon, string Text) : ITooltipModel
{
    public string Type => "murvel_status_tooltip";
}
