using System.Reflection;

namespace Murvel.Platform.Assets;

/// <summary>A static method that content can call, looked up when it first does.</summary>
internal sealed class MarkedMethod(Type result, Func<MethodInfo> find)
{
    private readonly Lazy<MethodInfo> _info = new(find);

    public MarkedMethod(MethodInfo method)
        : this(method.ReturnType, () => method)
    {
    }

    public Type Result => result;

    public MethodInfo Info => _info.Value;
}
