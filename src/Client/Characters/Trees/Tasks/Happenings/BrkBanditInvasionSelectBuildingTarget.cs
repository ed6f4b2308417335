namespace Murvel.Client.Characters;

/// <summary>Reserves a storage for the tree's invader to rob, in place of the one that it had.</summary>
public sealed class BrkBanditInvasionSelectBuildingTarget : InstantAction
{
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try()
    {
        if (!Context.IsInvaded || Context.Self is not { } self)
            return false;
        if (storeResult.Unwrap is not null)
            Context.Player.Invasion.ReturnBuildingForSteal(self);
        return storeResult.Store(Context.Player.Invasion.SetBuildingForSteal(self));
    }
}
