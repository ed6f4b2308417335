/*
 * Lets the player put the selected stack into a defence post, or names the holder if the post is
 * someone else's. Setup binds the button to a post through its helper, and a change of the post's
 * character leads back to Refresh. GetRefusal judges the selection and Act hands its cell to the
 * helper.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Gives the selected stack to the player's own post. At the post of another member it says whose that is.</summary>
public sealed class EquipDefenceSlotButtonController : StackButtonController
{
    [Authored] private SceneObject _buttonRoot;
    [Authored] private Text _notify;

    private DefenceSlotEquipHelper? _equipHelper;

    private DefenceSlot Slot => _equipHelper!.DefenceSlot;

    /// <param name="equipHelper">None away from posts, where there is no such button.</param>
    public void Setup(DefenceSlotEquipHelper? equipHelper)
    {
        EndListeningWhileShown();
        _equipHelper = equipHelper;
        if (equipHelper is not null)
            ListenWhileShown(Slot, nameof(Slot.OnCharacterChanged), Refresh);
        // Runs without a helper too, since that is what switches the button off.
        Refresh();
    }

    public override void Refresh()
    {
        Owner.SetActive(_equipHelper is not null);
        // What follows reads the post through the helper, so it must not be reached without one.
        if (_equipHelper is null)
            return;

        base.Refresh();
        var isOwn = _equipHelper.IsMyDefenceSlot();
        _buttonRoot.SetActive(isOwn);
        _notify.ShowText(Slot.HasCharacter && !isOwn ? DescribeHolder() : null);
    }

    /// <summary>
    /// Null means that nothing stands against it. The test for a stack already in this post comes
    /// before the validity check, so that it gets its own message.
    /// </summary>
    protected override string? GetRefusal() => Selected switch
    {
        null => NothingSelected,
        var selection when selection.Inventories == Slot.EquipInventories => "ui_stack_blocked_worn",
        var selection => _equipHelper!.IsStackValid(selection.Stack) ? null : "ui_clan_post_blocked_item",
    };

    protected override void Act()
    {
        if (Selected is { } selection)
            _equipHelper!.Give(selection.Cell);
    }

    private string DescribeHolder()
    {
        // The clan's member list is asked first; the name kept in the slot serves when the member
        // isn't found there.
        var name = Manager.ClanManager.MyClan?.GetMember(Slot.MemberUid ?? "")?.Name ?? Slot.Name ?? "";
        return Manager.RunningWorld.References.ClanPvPDescription.DefenceSlot.HintOccupied.ToLocalized(Manager.ShowWritten(name));
    }
}
