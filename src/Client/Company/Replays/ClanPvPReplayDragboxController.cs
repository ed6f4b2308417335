/*
 * Keeps the icon of a safe on the canvas place of its carrier, copied on each OnUpdate while there
 * is one. Setup parks it off the map until SetPosition or AttachToCharacter gives it a place.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Company;

/// <summary>The icon of a safe, which goes along with whoever carries it.</summary>
public sealed class ClanPvPReplayDragboxController : ClanPvPReplayObjectController
{
    /// <summary>Off the map.</summary>
    private static readonly Vector3 Nowhere = new(1000, 0, 1000);

    public string Name { get; private set; } = "";

    public ClanPvPReplayCharacterController? Carrier { get; private set; }

    public void Setup(ITsNow tsNow, ClanPvPReplayPositionCalculator calculator, DragBoxReplayView dragBox)
    {
        Setup(tsNow, calculator);
        Name = dragBox.Id;
        SetPosition(Nowhere);
    }

    public void SetPosition(Vector3 position) => RectTransform.AnchoredPosition = Calculator.WorldToCanvas(position);

    public void AttachToCharacter(ClanPvPReplayCharacterController character)
    {
        Carrier = character;
        OnUpdate();
    }

    public void DetachFromCharacter()
    {
        // Has to run before the carrier is cleared, since OnUpdate does nothing without one. It
        // leaves the safe at the carrier's latest place.
        OnUpdate();
        Carrier = null;
    }

    protected override void OnUpdate()
    {
        if (Carrier is { } carrier)
            RectTransform.AnchoredPosition = carrier.RectTransform.AnchoredPosition;
    }
}
