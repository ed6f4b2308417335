using Murvel.Client.Places;
using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>The mode in which members look over the posts of their clan's grounds.</summary>
public sealed class DefenceOverviewController : FreeViewController
{
    /// <summary>Tells whether it has begun or ended.</summary>
    public event Action<bool>? OnStateChanged;

    public void Show() => SetActive(true);

    public void Hide() => SetActive(false);

    public void OnDefenceSlotSelected(ClanBuildingModel building, DefenceSlot slot)
    {
        if (Battle.FindBuildingView(building) is ClanBuildingController view)
            LookAt(view.GetDefenceSlotPosition(slot));
    }

    protected override void OnSwitched() => OnStateChanged?.Invoke(IsActive);
}
