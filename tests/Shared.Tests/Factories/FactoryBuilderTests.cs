/*
 * Checks a factory that maps a string key to a class, separately for each base type, and builds
 * instances from constructor arguments. Variants are registered with AddVariant first; Build then
 * looks up the base type and the key and returns the new object as that base type. Errors from the
 * lookup, the constructor and the cast each reach the caller as different exceptions.
 */
using Murvel.Shared.Factories;

namespace Murvel.Shared.Tests.Factories;

public class FactoryBuilderTests
{
    public interface IShape;

    public class Point : IShape;

    /// <summary>
    /// The nullable size lets a test pass null as a constructor argument.
    /// </summary>
    public class Circle(string id, int? size) : IShape
    {
        public string Id { get; } = id;

        public int? Size { get; } = size;
    }

    public class Broken : IShape
    {
        public Broken() => throw new NotSupportedException("broken");
    }

    /// <summary>
    /// xUnit creates a new instance of the class for each test, so registrations don't leak between
    /// tests.
    /// </summary>
    private readonly FactoryBuilder _builder = new();

    [Fact]
    public void BuildsTheLastClassOfAKeyPerBaseType()
    {
        // Registering a key again replaces the class without an error, but "k" under object is a
        // separate entry.
        _builder.AddVariant<IShape>("k", typeof(Point));
        _builder.AddVariant<IShape>("k", typeof(Circle));
        _builder.AddVariant<object>("k", typeof(List<int>));

        var circle = Assert.IsType<Circle>(_builder.Build<IShape>("k", "id", null));
        Assert.Equal(("id", null), (circle.Id, circle.Size));
        Assert.IsType<List<int>>(_builder.Build<object>("k"));
    }

    [Fact]
    public void SaysWhichKeyIsUnknownForWhichBaseType()
    {
        _builder.AddVariant<IShape>("k", typeof(Point));
        // Keys are case-sensitive. A missing key gives false here, but asking about a base type
        // without registrations throws, as the last line expects.
        Assert.False(_builder.ContainsKey<IShape>("K"));
        // An unknown key fails differently by overload: with arguments it is an ArgumentException
        // that names key and base type, without them a KeyNotFoundException.
        var e = Assert.Throws<ArgumentException>(() => _builder.Build<IShape>("j", 1));
        Assert.Equal($"No type \"j\" for interface \"{typeof(IShape).FullName}\"", e.Message);
        Assert.Throws<KeyNotFoundException>(() => _builder.Build<IShape>("j"));
        Assert.Throws<KeyNotFoundException>(() => _builder.ContainsKey<string>("k"));
    }

    [Fact]
    public void AFailingConstructorFailsTheBuildWithItsOwnError()
    {
        _builder.AddVariant<IShape>("broken", typeof(Broken));
        // Registration accepts a class that doesn't implement the interface; the mistake shows
        // only when Build casts the instance.
        _builder.AddVariant<IShape>("alien", typeof(List<int>));
        // The constructor's exception must arrive as itself, not wrapped in a
        // TargetInvocationException.
        Assert.Throws<NotSupportedException>(() => _builder.Build<IShape>("broken"));
        Assert.Throws<InvalidCastException>(() => _builder.Build<IShape>("alien"));
    }
}
