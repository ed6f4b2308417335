namespace System.Runtime.CompilerServices;

/// <summary>The compiler asks for this type when it meets a record; the framework that generators run on lacks it.</summary>
internal static class IsExternalInit;
