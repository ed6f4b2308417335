namespace Murvel.Model.Items;

/// <summary>Chooses the stacks that may go somewhere.</summary>
public interface IStackValidator
{
    bool IsStackValid(IInventoryStack? stack);
}
