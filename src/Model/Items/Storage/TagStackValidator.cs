namespace Murvel.Model.Items;

/// <summary>Accepts the items that carry any of some tags.</summary>
public sealed class TagStackValidator(List<string> tags) : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) => stack is null || stack.GetDescription().Tags.Overlaps(tags);
}
