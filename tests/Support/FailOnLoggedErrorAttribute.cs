using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.Sdk;

namespace Lobbyhop.Tests;

/// <summary>
/// The engine logs an exception and goes on, so a test fails on every error that it has not taken from <see cref="LoggedErrors"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class FailOnLoggedErrorAttribute : BeforeAfterTestAttribute
{
    // Not in Before, which runs after the constructor of the test's class.
    [ModuleInitializer]
    internal static void Listen() => LoggedErrors.Listen();

    public override void After(MethodInfo methodUnderTest) => LoggedErrors.ThrowIfAny();
}
