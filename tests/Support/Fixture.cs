using Lobbyhop.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: FailOnLoggedError]
