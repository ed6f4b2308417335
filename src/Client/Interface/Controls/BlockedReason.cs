using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Makes a control that can't be used say why when the player tries it. Added by <see cref="BlockedReasons"/>.</summary>
public sealed class BlockedReason : ControllerBase, IPointerClickHandler, ISubmitHandler
{
    /// <summary>Ready to be shown; none while the control can be used.</summary>
    [NotAuthored]
    public string? Reason { get; internal set; }

    /// <summary>The frame in which it was blocked: the click that blocked it isn't answered.</summary>
    internal double BlockedAt { get; set; }

    public void OnPointerClick(PointerEvent pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (Reason is null || BlockedAt == Stage.Time.RealNow || GameManager.Instance is not { } game)
            return;
        game.DialogsManager.PlaySound(UiSounds.InactiveButtonClick);
        game.UiManager.NotifyManager.ShowBad(Reason, this.NoticePlace());
    }
}

/// <summary>The way to switch a control off.</summary>
public static class BlockedReasons
{
    /// <summary>A ready reason out of a heading and what explains it. A note has one line.</summary>
    public static string Join(string titleTerm, string descriptionTerm) => $"{titleTerm.ToLocalized()}. {descriptionTerm.ToLocalized()}";

    /// <param name="reason">A ready text that says what is missing; none lets the control be used.</param>
    public static void SetBlocked(this Selectable control, string? reason)
    {
        var note = control.Get<BlockedReason>() ?? control.Owner.Add<BlockedReason>();
        if (note.Reason is null)
            note.BlockedAt = control.Stage.Time.RealNow;
        note.Reason = reason;
        control.SelectableWhileOff = true;
        control.Interactable = reason is null;
    }
}
