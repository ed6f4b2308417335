namespace Murvel.Model.Pets;

/// <summary>The push that a hit gives a body.</summary>
public static class HitImpulseDescription
{
    /// <summary>Whose axes the push is given in.</summary>
    public enum Relativity
    {
        local = 0,
        attacker = 1,
    }
}
