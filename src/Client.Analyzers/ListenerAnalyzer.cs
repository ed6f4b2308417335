/*
 * Reports an error where a call names an event that its source doesn't have, or passes a listener
 * of another shape. Calls are recognised by their parameter names alone, so any method with
 * exactly source, eventName and listener, in that order, is checked, whatever its type. Check
 * picks out the calls and FindMisfit returns the text of the first problem, or null if all fits.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Murvel.Client.Analyzers;

/// <summary>
/// C# can't hand over an event, so views name the events that they listen to. This checks such a call as the compiler would check
/// a <c>+=</c>.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ListenerAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// The message is only a placeholder, since FindMisfit words each case itself.
    /// </summary>
    private static readonly DiagnosticDescriptor Misfit =
        new("MURVEL100", "The listener doesn't fit the event", "{0}", "Usage", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Misfit];

    public override void Initialize(AnalysisContext context)
    {
        // Check may run on several threads at once, so it must stay free of shared state.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Check, OperationKind.Invocation);
    }

    private static void Check(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        // Renaming one of these parameters in a listening method silently takes its calls out of
        // the check.
        if (!call.TargetMethod.Parameters.Select(parameter => parameter.Name).SequenceEqual(["source", "eventName", "listener"]))
            return;

        var (source, name, listener) = (Unwrap(call.Arguments[0].Value), call.Arguments[1].Value, Unwrap(call.Arguments[2].Value));
        // A method that passes on its own parameter as the name can't use nameof, so it is let
        // through.
        if (name is not IParameterReferenceOperation && FindMisfit(source, name, listener, context.Compilation) is { } misfit)
            context.ReportDiagnostic(Diagnostic.Create(Misfit, call.Syntax.GetLocation(), misfit));
    }

    private static string? FindMisfit(IOperation source, IOperation name, IOperation listener, Compilation compilation)
    {
        if (name is not INameOfOperation { Argument: IEventReferenceOperation { Event: var named } })
            return "Name the event with nameof";

        // For a typeof the type it names owns the event; otherwise the static type of the
        // expression does. An event declared in a base class passes, because the owner converts to
        // that class.
        var owner = source is ITypeOfOperation typeOf ? typeOf.TypeOperand : source.Type;
        if (owner is null || !Converts(owner, named.ContainingType, compilation))
            return $"'{owner?.Name}' has no event '{named.Name}'";

        // Both sides are compared by the Invoke method of their delegate, so the delegate types
        // themselves may differ.
        var raised = ((INamedTypeSymbol)named.Type).DelegateInvokeMethod!;
        var heard = (listener.Type as INamedTypeSymbol)?.DelegateInvokeMethod;
        // Parameters convert from what the event gives to what the listener takes: a string may go
        // to a listener of object, but an int may not, as that needs boxing. Length is compared
        // first because Zip would drop the surplus.
        var fits = heard is not null && heard.ReturnsVoid == raised.ReturnsVoid && heard.Parameters.Length == raised.Parameters.Length
            && raised.Parameters.Zip(heard.Parameters, (given, taken) => Converts(given.Type, taken.Type, compilation)).All(fit => fit);
        return fits ? null : $"The listener of '{named.Name}' must be a {named.Type}";
    }

    private static bool Converts(ITypeSymbol from, ITypeSymbol to, Compilation compilation) =>
        compilation.ClassifyConversion(from, to) is { IsIdentity: true } or { IsImplicit: true, IsReference: true };

    /// <summary>
    /// An argument is wrapped in a conversion to the parameter's type, which would hide its own
    /// type. Explicit casts stay.
    /// </summary>
    private static IOperation Unwrap(IOperation operation) =>
        operation is IConversionOperation { IsImplicit: true } conversion ? Unwrap(conversion.Operand) : operation;
}
