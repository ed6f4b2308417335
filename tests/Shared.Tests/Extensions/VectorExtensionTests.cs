/*
 * Checks the vector helpers: the compact text form and its parser, vectors inside a raw node tree,
 * headings in degrees, rotation, and distance tests. The compact form leaves zeros empty and keeps
 * two decimals, and the parser must read back what the writer made. Headings are measured on the
 * XZ plane from +Z towards +X, whereas the 2D rotation turns from X to Y.
 */
using System.Numerics;
using CsCheck;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Extensions;

public class VectorExtensionTests
{
    /// <summary>
    /// With a comma but fewer than three parts, the first part fills all components, so "5,7" is
    /// (5, 5, 5); without a comma the result is zero. A part is read up to the first character that
    /// doesn't fit, so "12x5" is 12, and "+1" or a lone "-" is 0. A fourth part is ignored.
    /// </summary>
    [Theory]
    [InlineData("5,", 5, 5, 5)]
    [InlineData("5,7", 5, 5, 5)]
    [InlineData("5", 0, 0, 0)]
    [InlineData("1,2,3", 1, 2, 3)]
    [InlineData(",,", 0, 0, 0)]
    [InlineData("1,2,3,4", 1, 2, 3)]
    [InlineData("-12.50,12x5,.5", -12.5, 12, 0.5)]
    [InlineData("+1,7.,-", 0, 7, 0)]
    [InlineData("", 0, 0, 0)]
    public void PackedTextIsReadAsFarAsItMakesSense(string text, float x, float y, float z) =>
        Assert.Equal(new Vector3(x, y, z), text.UnpackVector3FromString());

    /// <summary>
    /// A zero component is written as nothing but its commas stay, since the parser needs them to
    /// tell the positions apart.
    /// </summary>
    [Theory]
    [InlineData(0, 1.5, 0, ",1.5,")]
    [InlineData(3.14159, 0.5, -0.25, "3.14,0.5,-0.25")]
    [InlineData(2.5, 2.51, -1, "2.5,2.51,-1")]
    public void CompactTextKeepsFewDecimals(float x, float y, float z, string expected) =>
        Assert.Equal(expected, new Vector3(x, y, z).ToStringCompact());

    [Fact]
    public void CompactTextReadsBack()
    {
        var component = Gen.Float[-2000, 2000];
        Gen.Select(component, component, component).Sample((x, y, z) =>
        {
            // With two decimals a component is off by less than 0.01, so the distance stays below
            // 0.01 * sqrt(3), about 0.0173, and within the 0.02 allowed.
            var vector = new Vector3(x, y, z);
            return vector.ToStringCompact().UnpackVector3FromString().IsInRange(vector, 0.02f);
        });
    }

    [Fact]
    public void ComponentsCanStandInATree()
    {
        var vector = new Vector3(1, -2.5f, 3);
        // The same array form has to work as a direct value and as an element of a list. Whole
        // floats are written as 1.0 in the JSON below.
        var node = new RawNode { ["v"] = vector.GetArray(), ["list"] = new RawList { vector.GetArray() } };
        Assert.Equal(vector, node.GetVector3("v"));
        Assert.Equal([vector], node.GetVector3List("list"));
        Assert.Equal("""{"v":[1.0,-2.5,3.0],"list":[[1.0,-2.5,3.0]]}""", JSONUtil.ToJsonText(node, minify: true));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(-1, 0, 270)]
    public void HeadingsTurnFromForwardToTheRight(float x, float z, float expected)
    {
        var direction = new Vector3(x, 0, z);
        Assert.Equal(expected, direction.AngleXZ(), 0.001f);
        Assert.Equal(expected, direction.xz().Angle(), 0.001f);
        // The target is four times as far and one unit higher, which must not change the yaw in Y.
        Assert.Equal(expected, Vector3.Zero.LookAtHelper(direction * 4 + Vector3.UnitY).Y, 0.001f);
    }

    /// <summary>
    /// There is no direction between equal points, and the yaw then comes out as 90 rather than
    /// NaN.
    /// </summary>
    [Fact]
    public void LookingAtTheOwnPlaceFacesRight() =>
        Assert.Equal(new Vector3(0, 90, 0), Vector3.One.LookAtHelper(Vector3.One));

    [Fact]
    public void RotationIsCounterClockwise() =>
        Assert.True(Vector2.UnitX.Rotate(90).IsInRange(Vector2.UnitY, 0.0001f));

    [Fact]
    public void TheClosestPointStaysOnTheSegment()
    {
        var (a, b) = (Vector3.Zero, new Vector3(4, 0, 0));
        // The point projects to x = 9, beyond the end at 4, so it is held at b.
        Assert.Equal(b, new Vector3(9, 3, 0).ClosestPoint(a, b));
        Assert.Equal(new Vector3(1, 0, 0), new Vector3(1, 3, 0).ClosestPoint(a, b));
        // A segment of zero length has no direction to project on; the answer is its one point.
        Assert.Equal(a, new Vector3(1, 3, 0).ClosestPoint(a, a));
    }

    [Fact]
    public void ARangeIncludesItsBorderAndATieIsNotNearer()
    {
        // On the XZ plane both points are 3 away, a tie, which counts as not nearer. With height
        // the right one is sqrt(58), about 7.6, away, so left is nearer.
        var (left, right) = (new Vector3(-3, 0, 0), new Vector3(3, 7, 0));
        Assert.True(Vector3.Zero.IsInRange(left, 3));
        Assert.True(Vector3.Zero.IsInRangeXZ(right, 3));
        Assert.False(Vector3.Zero.IsNearestXZ(left, right));
        Assert.True(Vector3.Zero.IsNearest(left, right));
    }
}
