namespace Murvel.Client.Places;

/// <summary>Decor that tells of the VIP's benefits when it is used.</summary>
public sealed class ShowVIPDialogDecorController : LocationDecorController, IUseTargetController
{
    public string ControllerTag => "open_vip_dialog";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public bool CheckUse() => true;
}
