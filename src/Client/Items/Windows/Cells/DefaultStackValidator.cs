using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Accepts all but quest items.</summary>
public sealed class DefaultStackValidator : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) => stack is null || !stack.GetDescription().IsQuestItem;
}

/// <summary>Accepts nothing: for inventories that are out of reach.</summary>
public sealed class FalseStackValidator : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) => false;
}
