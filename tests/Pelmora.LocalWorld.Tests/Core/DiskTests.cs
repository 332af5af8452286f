using Xunit;

namespace Pelmora.LocalWorld.Tests;

public sealed class DiskTests
{
    [Fact]
    public void A_file_that_is_refused_for_a_moment_is_written_and_one_that_stays_refused_is_an_error()
    {
        int refusals = 3;
        Disk.Insist(() => _ = refusals-- > 0 ? throw new UnauthorizedAccessException() : 0);
        Assert.Equal(-1, refusals);
        Assert.Throws<IOException>(() => Disk.Insist(static () => throw new IOException()));
    }

    [Fact]
    public void A_file_stays_whole_though_the_writing_of_the_next_one_breaks_off()
    {
        string path = Path.GetTempFileName();
        Disk.Replace(path, static file => file.Write("old"));
        Assert.Throws<IOException>(() => Disk.Replace(path, static file =>
        {
            file.Write("new");
            throw new IOException();
        }));
        Assert.Equal("old", File.ReadAllText(path));
        Disk.Replace(path, static file => file.Write("newer"));
        Assert.Equal("newer", File.ReadAllText(path));
        File.Delete(path);
    }
}
