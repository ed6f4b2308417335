/*
 * Shows the VIP mark while the marker is visible and the network model has the flag, checked again
 * on each VIP event between OnInit and OnDispose.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Interface;

/// <summary>Marks another player who is a VIP.</summary>
public sealed class CharacterMarkerVipController : CharacterMarkerPart, ICharacterEventSpecVip
{
    public void ReceiveUpdateState() => UpdateState();

    protected override void OnInit() => Model.EventDispatcher.Register(this);

    protected override void OnDispose() => Model.EventDispatcher.Unregister(this);

    protected override void UpdateState() => Owner.SetActive(IsVisible && Model.NetworkModel.IsVip);
}
