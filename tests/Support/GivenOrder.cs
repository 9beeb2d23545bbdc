using Xunit;
using Xunit.Abstractions;

namespace SableFen.Support;

/// <summary>Leaves the test classes in the order into which <see cref="LogCheckingFramework"/> has put them; xUnit would shuffle them.</summary>
public sealed class GivenOrder : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) => testCollections;
}
