using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.Client.Tests.Core;

public sealed partial class WindowNameTests
{
    /// <summary>The compiler doesn't see a misspelt name, or a window that was left out of its table: only the player would.</summary>
    [Fact]
    public void Every_window_that_is_opened_by_name_is_in_the_table()
    {
        GameTables.Fill();
        string[] names =
            [.. Sources.Client.SelectMany(file => Opening().Matches(File.ReadAllText(file))).Select(call => call.Groups[1].Value)];
        Assert.NotEmpty(names);
        Assert.All(names, name => Assert.True(GameTables.Windows.Has(name), $"no window is called {name}"));
    }

    [GeneratedRegex("""(?:\b(?:addWindow|Open|Window|Door)\(|\bopens: |\bOpenOnce\(ref \w+, )"(\w+)(?=")""")]
    private static partial Regex Opening();
}
