/*
 * Carries the decor's life cycle over to its authored nodes: each is initialised with the decor's
 * own context, entered in the location's use target lookup, refreshed there whenever the decor is
 * placed, and taken out again at the end.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor with several places to jump or climb, each a use target of its own.</summary>
public sealed class ParkourSystemController : LocationDecorController
{
    [Authored] private ParkourController[] _subParkourNodes;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        foreach (var node in _subParkourNodes)
        {
            // The layout item belongs to the decor itself, so the nodes get none.
            node.Init(manager, battleController, location, view, null);
            battleController.LocationController.RegisterUseTargetLookup(node);
        }
    }

    public override void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        base.SetPosition(position, rotation, scale);
        Array.ForEach(_subParkourNodes, BattleController.LocationController.UpdateUseTargetPosition);
    }

    public override void Dispose()
    {
        foreach (var node in _subParkourNodes)
        {
            // A node leaves the lookup before it is disposed, so that the lookup doesn't hold on
            // to a dead target.
            BattleController.LocationController.UnregisterUseTargetLookup(node);
            node.Dispose();
        }

        base.Dispose();
    }
}
