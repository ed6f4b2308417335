/*
 * Shows or hides a raid fact whenever a place is set up: Setup stops what ran for the former
 * place, then calls Show only if the raid on the new one is active.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A fact about a place that counts only while the clan raids it.</summary>
public abstract class AssaultInfoController : ControllerBase
{
    protected GameManager Manager { get; private set; } = null!;

    protected World World => Manager.RunningWorld;

    protected ClanPvPModel Raids => World.Player.ClanPvP;

    public void Init(GameManager manager) => Manager = manager;

    public void Setup(GlobalMapLocationDescription description)
    {
        StopAll();
        Owner.SetActive(Raids.IsAssaultBaseActive(description.Id));
        if (Owner.ActiveSelf)
            Show(description.Id);
    }

    public void Hide() => StopAll();

    /// <summary>
    /// Called only during an active assault on the place, so implementations may count on its data.
    /// </summary>
    protected abstract void Show(string locationId);
}
