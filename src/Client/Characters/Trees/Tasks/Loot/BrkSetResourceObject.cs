namespace Murvel.Client.Characters;

/// <summary>Copies a resource, or the lack of one.</summary>
public sealed class BrkSetResourceObject : SimpleAction
{
    public SharedBrkResourceObjectVariable source = new();
    public SharedBrkResourceObjectVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
