using Murvel.Model.Core;

namespace Murvel.Client.Home;

/// <summary>The place at which the player's transport is put together.</summary>
public sealed class TransportCollectionBuildingController : CollectionBuildingController
{
    public override bool CheckUse() => base.CheckUse() && !IsCompleted;

    protected override void OnCollectionIsCompleted()
    {
        base.OnCollectionIsCompleted();
        World.Player.Transport.Activate();
    }
}
