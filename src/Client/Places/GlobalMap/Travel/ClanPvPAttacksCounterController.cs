/*
 * Writes the raid's attack count as finished out of allowed, counting only those still in the
 * clan.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>How many of the clan have attacked, of those who may.</summary>
public sealed class ClanPvPAttacksCounterController : AssaultInfoController
{
    [Authored] private Text _text;

    protected override void Show(string locationId)
    {
        var members = Manager.ClanManager.MyClan?.GetMembers().Select(static member => member.Uid).ToHashSet() ?? [];
        var assault = Raids.GetAssaultData(locationId)!;
        // A nonzero AttackersCount is taken as it is. Otherwise, with a, b and c finished but only
        // a and c still members, the count is 2.
        var finished = assault.AttackersCount != 0 ? assault.AttackersCount : assault.FinishAttackMemberUids.Count(members.Contains);
        _text.SetLocalizedText(Raids.Description.Assault.AttacksCountFormat.ToLocalized(finished, assault.AttackMemberUids.Count(members.Contains)));
    }
}
