/*
 * Silences three compiler warnings about members that look as if nothing sets them: CS8618, CS0649
 * and CS0169. The compiler hands over the warnings with these ids, and each is traced from its
 * location to the declared symbol, whose attributes then decide. A warning that isn't matched to a
 * marked field or property stays as it was.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Murvel.Client.Analyzers;

/// <summary>Tells the compiler that templates set the members marked <c>[Authored]</c>, so that it keeps warning of all others.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AuthoredSuppressor : DiagnosticSuppressor
{
    private const string Reason = "A template sets it, and the check of the content makes sure of that.";

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
    [
        new("MURVEL8618", "CS8618", Reason),
        new("MURVEL0649", "CS0649", Reason),
        new("MURVEL0169", "CS0169", Reason),
    ];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            // A warning at a constructor names its member by a further location.
            var location = diagnostic.AdditionalLocations.FirstOrDefault() ?? diagnostic.Location;
            // A location outside source code has no syntax tree, so there is no declaration to
            // look up.
            if (location.SourceTree is not { } tree)
                continue;

            var declaration = tree.GetRoot(context.CancellationToken).FindNode(location.SourceSpan);
            var member = context.GetSemanticModel(tree).GetDeclaredSymbol(declaration, context.CancellationToken);
            // The attribute is matched by its simple name in any namespace, so renaming it brings
            // the warnings back. First finds an entry because only ids listed in
            // SupportedSuppressions arrive here.
            if (member is IFieldSymbol or IPropertySymbol && member.GetAttributes().Any(IsAuthored))
                context.ReportSuppression(Suppression.Create(SupportedSuppressions.First(s => s.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
        }
    }

    private static bool IsAuthored(AttributeData attribute) => attribute.AttributeClass?.Name == "AuthoredAttribute";
}
