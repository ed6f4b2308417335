using Murvel.Model.Items;

namespace Murvel.Model.Pets;

/// <summary>The items from which each kind of pet, or its DNA, can be had.</summary>
public sealed class StacksByProtoPet : Dictionary<ProtoPetDescription, List<InventoryStackDescription>>
{
    public void AddOnce(ProtoPetDescription protoPet, InventoryStackDescription stack)
    {
        if (!TryGetValue(protoPet, out var stacks))
            this[protoPet] = stacks = [];
        if (!stacks.Contains(stack))
            stacks.Add(stack);
    }

    public StacksByProtoPet ShownInCodex()
    {
        var shown = new StacksByProtoPet();
        foreach (var (protoPet, stacks) in this)
            shown[protoPet] = stacks.FindAll(stack => stack.ShowInCodex);
        return shown;
    }
}
