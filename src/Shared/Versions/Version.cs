/*
 * Keeps three integers and compares them as a tuple, the major one first, so that 1.10.0 comes
 * after 1.9.9, which a comparison of texts would turn round. Text gets in by two ways: the
 * constructor throws on bad input, while TryParse answers false. The operators all rest on Equals
 * and CompareTo, so a change of the order belongs there.
 */
using System.Globalization;

namespace Murvel.Shared.Versions;

/// <summary>A version of the game or of the operating system, as 1.12.3.</summary>
public readonly struct Version(int major, int minor, int patch) : IEquatable<Version>, IComparable<Version>
{
    public readonly int Major = major;
    public readonly int Minor = minor;
    public readonly int Patch = patch;

    /// <summary>Parts behind the third are ignored.</summary>
    /// <exception cref="IndexOutOfRangeException">The text has fewer than three parts.</exception>
    /// <exception cref="FormatException">A part is no number.</exception>
    public Version(string version)
        : this(version.Split('.'))
    {
    }

    /// <summary>
    /// Lets the text be split once and read three times. The arguments are evaluated from the left:
    /// "1.2" fails at the missing third index, but "1.x" already at the x, with a FormatException.
    /// </summary>
    private Version(string[] parts)
        : this(ParsePart(parts[0]), ParsePart(parts[1]), ParsePart(parts[2]))
    {
    }

    public static bool operator ==(Version left, Version right) => left.Equals(right);

    public static bool operator !=(Version left, Version right) => !left.Equals(right);

    public static bool operator >(Version left, Version right) => left.CompareTo(right) > 0;

    public static bool operator <(Version left, Version right) => left.CompareTo(right) < 0;

    public static bool operator >=(Version left, Version right) => left.CompareTo(right) >= 0;

    public static bool operator <=(Version left, Version right) => left.CompareTo(right) <= 0;

    /// <summary>Unlike the constructor, takes exactly three parts.</summary>
    public static bool TryParse(string? versionString, out Version version)
    {
        version = default;
        // Null fails the pattern just as two or four parts do. Signs and spaces around a number
        // pass, as int.TryParse allows them.
        if (versionString?.Split('.') is not [string first, string second, string third]
            || !int.TryParse(first, CultureInfo.InvariantCulture, out int major)
            || !int.TryParse(second, CultureInfo.InvariantCulture, out int minor)
            || !int.TryParse(third, CultureInfo.InvariantCulture, out int patch))
            return false;
        version = new Version(major, minor, patch);
        return true;
    }

    public bool Equals(Version other) => (Major, Minor, Patch) == (other.Major, other.Minor, other.Patch);

    public override bool Equals(object? obj) => obj is Version other && Equals(other);

    public int CompareTo(Version other) => (Major, Minor, Patch).CompareTo((other.Major, other.Minor, other.Patch));

    /// <summary>
    /// Must use the same three fields as Equals. Large numbers may wrap round, which does no harm
    /// to a hash.
    /// </summary>
    public override int GetHashCode() => unchecked((Major * 397 ^ Minor) * 397 ^ Patch);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Major}.{Minor}.{Patch}");

    private static int ParsePart(string part) => int.Parse(part, CultureInfo.InvariantCulture);
}
