using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Story;

/// <summary>One item in the tree of what an objective needs: the thing itself, its ingredients, and theirs.</summary>
public sealed class ResourceNode
{
    private const int MaxDepth = 2;

    /// <summary>A root for the result of a recipe, which may be no item.</summary>
    public ResourceNode(References references, RecipeDescription recipe, int amount)
    {
        Stack = references.InventoryStacks.GetValueOrDefault(recipe.ResultId);
        NeedAmountOne = 1;
        NeedAmount = amount;
        AddIngredients(references, recipe);
    }

    /// <param name="amountOne">How many one unit of the parent takes.</param>
    /// <param name="amount">How many of the parent are needed.</param>
    public ResourceNode(References references, InventoryStackDescription stack, int amountOne, int amount, int depth)
    {
        Stack = stack;
        NeedAmountOne = amountOne;
        NeedAmount = amountOne * amount;
        Depth = depth;
        if (depth < MaxDepth && stack.CraftRecipes is [var recipe, ..])
            AddIngredients(references, recipe);
    }

    public InventoryStackDescription? Stack { get; }

    public int Depth { get; }

    public List<ResourceNode> Children { get; } = [];

    public int NeedAmountOne { get; }

    /// <summary>What is still needed: less, once it has gone into what it is for.</summary>
    public int NeedAmount { get; private set; }

    /// <summary>Owned, or already put into the construction.</summary>
    public int CurrentAmount { get; private set; }

    /// <summary>In the queue or the output of a workbench.</summary>
    public int LockedAmount { get; private set; }

    /// <summary>Some of the item was booked since the last recount.</summary>
    public bool IsCrafting { get; private set; }

    public bool IsReached => CurrentAmount + LockedAmount >= NeedAmount;

    /// <summary>There is enough for one unit of the parent.</summary>
    public bool IsReachedAny => CurrentAmount >= NeedAmountOne;

    /// <summary>Sets the node's own numbers, and recounts the nodes below it from storage.</summary>
    public void UpdateCurrentAmount(int currentAmount, int needAmount, StorageInventories storage, ContainerType containerTypes)
    {
        IsCrafting = false;
        LockedAmount = 0;
        CurrentAmount = currentAmount;
        NeedAmount = needAmount * NeedAmountOne;
        foreach (var child in Children)
            child.UpdateCurrentAmounts(NeedAmount - CurrentAmount, storage, containerTypes);
    }

    /// <summary>Recounts the node and those below it from storage.</summary>
    public void UpdateCurrentAmounts(int needAmount, StorageInventories storage, ContainerType containerTypes) =>
        UpdateCurrentAmount(Stack is null ? 0 : storage.StackAmount(Stack.Id, containerTypes), needAmount, storage, containerTypes);

    /// <summary>Books an amount at the topmost node of the item on each branch, which lowers the need for its ingredients.</summary>
    public void RegisterStackId(string stackId, int amount, bool isLocked)
    {
        if (amount < 1 || Stack?.Id != stackId)
        {
            foreach (var child in Children)
                child.RegisterStackId(stackId, amount, isLocked);
            return;
        }
        IsCrafting = true;
        if (isLocked)
            LockedAmount += amount;
        else
            CurrentAmount += amount;
        foreach (var child in Children)
            child.UpdateNodeAmountsCraft(NeedAmount - CurrentAmount - LockedAmount);
    }

    public bool IsCraftingAnyRecursive() =>
        (IsCrafting && CurrentAmount < NeedAmount) || Children.Exists(child => child.IsCraftingAnyRecursive());

    private void UpdateNodeAmountsCraft(int needAmount)
    {
        NeedAmount = needAmount * NeedAmountOne;
        foreach (var child in Children)
            child.UpdateNodeAmountsCraft(NeedAmount);
    }

    private void AddIngredients(References references, RecipeDescription recipe)
    {
        foreach ((string id, int count) in recipe.Ingredients)
            Children.Add(new ResourceNode(references, references.InventoryStacks[id], count, NeedAmount, Depth + 1));
    }
}
