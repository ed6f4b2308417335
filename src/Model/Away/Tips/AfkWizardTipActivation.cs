namespace Murvel.Model.Away.Tips;

/// <summary>A test of the base that tells whether a tip applies.</summary>
[TypeFamily(typeof(RawNode), typeof(References))]
public abstract class AfkWizardTipActivation
{
    public abstract bool IsActivated(World world);
}
