using Xunit.Abstractions;
using Xunit.Sdk;

// There is one world, one clock and one pair of hands: tests that step them must not run side by side.
// They run in the same order every time, so that what fails in a whole run can be repeated.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCollectionOrderer("Tarvik.Tests.InOrderOfNames", "Tarvik.Tests")]
[assembly: TestCaseOrderer("Tarvik.Tests.InOrderOfNames", "Tarvik.Tests")]

namespace Tarvik.Tests;

/// <remarks>
/// Several processes can share a run: each gets every so many-th test, "2/8" in TARVIK_TEST_PART being the second of eight.
/// </remarks>
public sealed class InOrderOfNames : ITestCollectionOrderer, ITestCaseOrderer
{
    private static readonly int[] Part = [.. (Environment.GetEnvironmentVariable("TARVIK_TEST_PART") ?? "1/1").Split('/').Select(int.Parse)];
    private static int passed;

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(tests => tests.DisplayName, StringComparer.Ordinal);

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase =>
        testCases.OrderBy(test => test.DisplayName, StringComparer.Ordinal).Where(_ => passed++ % Part[1] == Part[0] - 1).ToList();
}
