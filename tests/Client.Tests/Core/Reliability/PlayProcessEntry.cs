/*
 * Hands control to PlayProcess when this assembly is loaded, before its tests run.
 */
using System.Runtime.CompilerServices;
using Murvel.Playing.Endurance;

namespace Murvel.Client.Tests.Core;

internal static class PlayProcessEntry
{
    [ModuleInitializer]
    internal static void Enter() => PlayProcess.RunIfAsked();
}
