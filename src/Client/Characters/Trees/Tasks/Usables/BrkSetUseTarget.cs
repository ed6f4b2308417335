namespace Murvel.Client.Characters;

/// <summary>Copies a use target, or the lack of one.</summary>
public sealed class BrkSetUseTarget : SimpleAction
{
    public SharedBrkUseTargetVariable source = new();
    public SharedBrkUseTargetVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
