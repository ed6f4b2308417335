namespace Murvel.Model.Company;

/// <summary>What the clan server has told since the start. It is never saved.</summary>
public sealed class ClansModel
{
    /// <summary>None while the player has no clan, or the server hasn't answered.</summary>
    public ClanModel? MyClan { get; private set; }

    public ClanSystemState SystemState { get; private set; }

    public void SetMyClan(ClanModel? clan) => MyClan = clan;

    public void SetSystemState(ClanSystemState state) => SystemState = state;
}
