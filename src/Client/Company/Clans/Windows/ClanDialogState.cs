using Murvel.Client.Interface;

namespace Murvel.Client.Company;

public enum ClanDialogStateType
{
    Loading,
    Error,
    Tabs,
}

/// <summary>What the clan's window shows as a whole.</summary>
public abstract class ClanDialogState : AbstractState<ClanDialogStateType>
{
    protected IClanManager Clans => Manager.ClanManager;
}
