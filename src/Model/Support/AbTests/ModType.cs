namespace Murvel.Model.Support;

public enum ModType
{
    /// <summary>Writes the key, whether it is there or not.</summary>
    Set,

    /// <summary>Writes only over a key that is there.</summary>
    Change,
}
