/*
 * Draws stacks from a collection into one list, marks them, and hands the list to the location's
 * drop code together with the resource object that serves as bag. An unknown bag or collection
 * fails before any draw.
 */
using System.Numerics;
using Murvel.Model.Items;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Draws from a collection of items and drops them in bags.</summary>
public sealed class BrkCreateResourceObjectDrops : InstantAction
{
    public SharedString resourceObjectId = new();
    public SharedString stackCollectionId = new();
    public SharedInt dropPower = new() { Value = 1 };
    public bool mergeDrops = true;
    public bool markLoot = true;
    public SharedVector3 position = new();
    public SharedFloat radius = new() { Value = 0.5f };
    public bool randomizeRotation = true;

    protected override bool Try()
    {
        if (Context.References.ResourceObjects.Find(resourceObjectId) is not { } bag
            || Context.References.StackCollections.Find(stackCollectionId) is not { } collection)
            return false;

        var stacks = new List<IInventoryStack>();
        // Each round adds to the same list; a dropPower of 0 or less draws nothing.
        for (var i = 0; i < dropPower.Value; i++)
            collection.QueryEvaluationToStackList(stacks, Context.World, mergeDrops, allItems: false);
        // This can only set the mark: with markLoot off, stacks already marked stay so.
        foreach (var stack in stacks)
            stack.IsLoot |= markLoot;

        var rotation = new Vector3(0, randomizeRotation ? Context.Random.Range(0, 360) : 0, 0);
        // An empty draw drops nothing yet still counts as success.
        if (stacks.Count > 0)
            Context.Location.Drop.SpawnResourceObjectDrops(position.Value, rotation, bag, stacks, radius.Value);
        return true;
    }
}
