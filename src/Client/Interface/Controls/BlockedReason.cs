using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Makes a control that can't be used answer clicks with a sound, and say why in its tooltip. Added by <see cref="BlockedReasons"/>.</summary>
public sealed class BlockedReason : ControllerBase, IPointerClickHandler, ISubmitHandler, ITooltipInfoProvider
{
    /// <summary>Ready to be shown, after a heading in a line of its own if there is one; none while the control can be used.</summary>
    [NotAuthored]
    public string? Reason { get; internal set; }

    /// <summary>The frame in which it was blocked: the click that blocked it isn't answered.</summary>
    internal double BlockedAt { get; set; }

    private bool IsAnswering => Reason is not null && BlockedAt != Stage.Time.RealNow;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsAnswering)
            GameManager.Instance?.DialogsManager.PlaySound(UiSounds.InactiveButtonClick);
    }

    /// <summary>A key or a gamepad has no click, which would open the tooltip.</summary>
    public void OnSubmit()
    {
        if (!IsAnswering)
            return;
        OnPointerClick(new());
        Get<TooltipTarget>()?.ShowForAWhile();
    }

    public ITooltipModel? GetTooltipModel()
    {
        if (!IsAnswering || GameManager.Instance?.World is not { } world)
            return null;
        return Reason!.Split('\n', 2) is [var heading, var text]
            ? TooltipModel.BuildFromText(heading, text, world)
            : TooltipModel.BuildFromText("", Reason, world);
    }
}

/// <summary>The way to switch a control off.</summary>
public static class BlockedReasons
{
    /// <summary>A ready reason out of a heading and what explains it.</summary>
    public static string Join(string titleTerm, string descriptionTerm) => $"{titleTerm.ToLocalized()}\n{descriptionTerm.ToLocalized()}";

    /// <param name="reason">A ready text that says what is missing; none lets the control be used.</param>
    public static void SetBlocked(this Selectable control, string? reason)
    {
        var note = control.Get<BlockedReason>() ?? control.Owner.Add<BlockedReason>();
        if (reason is not null && control.Get<TooltipTarget>() is null)
            control.Owner.Add<TooltipTarget>();
        if (note.Reason is null)
            note.BlockedAt = control.Stage.Time.RealNow;
        note.Reason = reason;
        control.SelectableWhileOff = true;
        control.Interactable = reason is null;
    }
}
