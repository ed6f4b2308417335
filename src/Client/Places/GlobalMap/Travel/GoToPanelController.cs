/*
 * Base for the parts of the travel window, from which the dialog chooses what to show. Init stores
 * the manager and hides the part, Setup gives it the location, CheckActive says whether it
 * applies, and Show and Hide switch the owner's active state, which is also what IsShown reports.
 * CheckActive and Show need both Init and Setup to have run. Subclasses send the player's choice
 * up through CallConfirm.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A part of the travel window that shows when it applies to the place.</summary>
public abstract class GoToPanelController : ControllerBase
{
    public event Action<GoToDialogResult>? OnConfirm;

    public abstract GoToPanelType Type { get; }

    public bool IsShown => Owner.ActiveSelf;

    protected GameManager Manager { get; private set; } = null!;

    protected GlobalMapLocationDescription LocationDescription { get; private set; } = null!;

    protected World World => Manager.RunningWorld;

    protected GlobalMapMovement GlobalMapMovement => World.GlobalMapMovement;

    protected GlobalMapRoadModel Road => GlobalMapMovement.RoadModel;

    protected bool IsMoving => Road.IsMoving();

    /// <summary>The player is here, or on the way here.</summary>
    protected bool IsCurrent => GlobalMapMovement.GlobalMapLocationDescription == LocationDescription;

    protected bool IsClanLocation => LocationDescription.Id == GlobalMapMovement.ClanLocationId;

    /// <summary>
    /// The wagon's place counts as available even when a blocker is active there.
    /// </summary>
    protected bool IsLocationAvailable =>
        LocationDescription.GetFirstActiveLocationBlocker(World) is null || GlobalMapMovement.IsWagonLocation(LocationDescription.Id);

    protected bool CanEnterLocation => GlobalMapMovement.CanEnterLocation(LocationDescription.Id);

    public virtual void Init(GameManager manager)
    {
        Manager = manager;
        // Starts hidden, so that IsShown is false and the dialog's first choice of this panel
        // really calls Show.
        Owner.SetActive(false);
    }

    public virtual void Dispose() => EndListening();

    /// <summary>Whether it applies now.</summary>
    public abstract bool CheckActive();

    public virtual void Setup(GlobalMapLocationDescription locationDescription) => LocationDescription = locationDescription;

    public virtual void Show() => Owner.SetActive(true);

    public virtual void Hide() => Owner.SetActive(false);

    protected void CallConfirm(GoToDialogResult result) => OnConfirm?.Invoke(result);
}
