/*
 * Tracks the way to the node being placed as two lists, and remembers which instruction is the
 * active placer manager. The placing code pushes as it goes down and must undo each step as it
 * comes back. GenItem.InnerPlace freezes the lists into a PlacingGenResult for each item. The way
 * to a point is copied by ProxyPlacingGenResult, replayed by PushProxyPlacingInstructions when the
 * point is used, and taken off again by PopProxyPlacingInstructions with the same result.
 */
namespace Murvel.Model.Places;

/// <summary>The conditions and instructions between the root and what is being placed in placer mode, innermost last.</summary>
/// <param name="isStrict">To remove an instruction that isn't there is an error, as in the tools; otherwise it does nothing.</param>
public sealed class PlacingPath(bool isStrict = false)
{
    private readonly List<PlacingConditions> _conditions = [];
    private readonly List<PlacingInstructions> _instructions = [];
    /// <summary>
    /// The same object is also in the instruction list, which is how PopPlacerManagerItem finds it
    /// there. Null when no manager is active.
    /// </summary>
    private PlacingInstructions? _placerManagerInstruction;

    public void PushCondition(RequirementsCheck requirementsCheck) => PushCondition(new PlacingConditions(requirementsCheck));

    public void PushCondition(NodeCanPlaceCheck nodeCanPlaceCheck) => PushCondition(new PlacingConditions(null, nodeCanPlaceCheck));

    public void PushCondition(PlacingConditions placingConditions) => _conditions.Add(placingConditions);

    /// <summary>
    /// Takes off the last condition, whichever it is, so pops must mirror the pushes; on an empty
    /// list RemoveAt throws.
    /// </summary>
    public void PopCondition() => _conditions.RemoveAt(_conditions.Count - 1);

    public PlacingInstructions AddInstruction(ObjectGridPlaceItem item) =>
        AddInstruction(new PlacingInstructions { ObjectGridPlaceItem = item });

    public PlacingInstructions AddInstruction(PointsGroupItem item) => AddInstruction(new PlacingInstructions { PointsGroupItem = item });

    public PlacingInstructions AddInstruction(UniquePointItem item) => AddInstruction(new PlacingInstructions { UniquePointItem = item });

    public PlacingInstructions AddInstruction(LandmarkItem item) => AddInstruction(new PlacingInstructions { LandmarkItem = item });

    /// <summary>
    /// The returned object is the handle for RemoveInstruction, so the caller has to keep it.
    /// </summary>
    public PlacingInstructions AddInstruction(PlacingInstructions instruction)
    {
        _instructions.Add(instruction);
        return instruction;
    }

    public void RemoveInstruction(PlacingInstructions instruction)
    {
        // Instructions are compared by reference, so one with equal contents isn't a match. The
        // search starts at the end because an object can be in the list twice: removing A from A,
        // B, A leaves A, B.
        var index = _instructions.LastIndexOf(instruction);
        if (index >= 0)
            _instructions.RemoveAt(index);
        else if (isStrict)
            throw new InvalidOperationException("PlacingInstructions not found");
    }

    public void PushPlacerManagerItem(LocationGenContext ctx, PlacerManagerItem placerManagerItem) =>
        PushPlacerManagerItem(ctx, new PlacingInstructions { PlacerManagerItem = placerManagerItem });

    /// <summary>Managers don't nest: an inner one is an error, and replaces the outer one.</summary>
    public void PushPlacerManagerItem(LocationGenContext ctx, PlacingInstructions placerManagerInstruction)
    {
        // The outer manager is removed before the inner one is added, so there is at most one in
        // the list. It doesn't return when the inner one is popped, and the outer one's own pop
        // then finds null and does nothing.
        if (_placerManagerInstruction?.PlacerManagerItem is { } active)
        {
            var inner = placerManagerInstruction.PlacerManagerItem?.PlacerManagerId;
            ctx.LogError($"recursive PushPlacerManagerItem '{inner}' over current '{active.PlacerManagerId}'");
            PopPlacerManagerItem();
        }

        _placerManagerInstruction = AddInstruction(placerManagerInstruction);
    }

    public void PopPlacerManagerItem()
    {
        if (_placerManagerInstruction != null)
            RemoveInstruction(_placerManagerInstruction);
        _placerManagerInstruction = null;
    }

    /// <summary>The way to an item; null outside any placer manager.</summary>
    public PlacingGenResult? FreezePlacingGenResult() =>
        _placerManagerInstruction?.PlacerManagerItem is { } manager
            ? new PlacingGenResult(manager, [.. _conditions], [.. _instructions])
            : null;

    /// <summary>The way to a point, to be walked again by the layer that uses the point.</summary>
    public PlacingGenResult ProxyPlacingGenResult() => new(null, [.. _conditions], [.. _instructions]);

    /// <summary>
    /// Adds the very instruction objects of the earlier way, not copies, so that items placed
    /// through the same point share them. A manager goes through PushPlacerManagerItem to become
    /// the active one; without that, FreezePlacingGenResult would return null for the items at the
    /// point.
    /// </summary>
    public void PushProxyPlacingInstructions(LocationGenContext ctx, PlacingGenResult placingGenResult)
    {
        _conditions.AddRange(placingGenResult.Conditions);
        foreach (var instruction in placingGenResult.Instructions)
        {
            if (instruction.PlacerManagerItem != null)
                PushPlacerManagerItem(ctx, instruction);
            else
                AddInstruction(instruction);
        }
    }

    public void PopProxyPlacingInstructions(PlacingGenResult placingGenResult)
    {
        // Conditions are removed by number from the end, so whatever was pushed after the replay
        // must be gone by now. With 5 conditions, 2 of them from this way, the range starts at 3
        // and has length 2.
        _conditions.RemoveRange(_conditions.Count - placingGenResult.Conditions.Count, placingGenResult.Conditions.Count);
        foreach (var instruction in placingGenResult.Instructions)
        {
            // Popping the manager also clears the active one, which RemoveInstruction alone would
            // leave set.
            if (instruction.PlacerManagerItem != null)
                PopPlacerManagerItem();
            else
                RemoveInstruction(instruction);
        }
    }
}
