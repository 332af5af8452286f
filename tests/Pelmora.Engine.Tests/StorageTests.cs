/*
 * Checks that DeviceStorage gives keys of any spelling a file of their own inside its folder, and
 * that a write which fails leaves the folder as it was. xUnit makes a new instance for each test,
 * so both begin with an empty temporary folder, which Dispose removes again.
 */
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Any_key_is_kept_inside_the_folder_and_apart_from_the_others()
    {
        var storage = new DeviceStorage(Path.Combine(folder, "data"));
        string[] keys = ["a", "A b", "../up", "/etc/passwd", "..", "", "ключ", "a%20b", "a b", "A B", "nul", "Nul", new string('x', 500), new string('x', 501)];
        for (int i = 0; i < keys.Length; i++)
        {
            Assert.True(storage.Write(keys[i], [(byte)i]));
        }

        for (int i = 0; i < keys.Length; i++)
        {
            Assert.Equal([(byte)i], storage.Read(keys[i])!);
        }

        // Lower-casing the names first shows that "A b", "a b" and "A B" stay three files even
        // where the system ignores case.
        Assert.Equal(keys.Length, Directory.GetFiles(storage.Folder).Select(file => file.ToLowerInvariant()).Distinct().Count());
        Assert.DoesNotContain("nul", Directory.GetFiles(storage.Folder).Select(Path.GetFileName));
        Assert.Equal(["data"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName));
        storage.Delete("a");
        // Deleting a key that is already gone must not throw.
        storage.Delete("a");
        Assert.Null(storage.Read("a"));
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_stays_as_it_was()
    {
        var storage = new DeviceStorage(folder);
        // A directory under the file's name makes the write fail on purpose.
        Directory.CreateDirectory(storage.PathOf("blocked"));
        Assert.False(storage.Write("blocked", [1]));
        Assert.True(Directory.Exists(storage.PathOf("blocked")));
        // The one entry is that directory, so the failed write has left no file of its own beside
        // it.
        Assert.Single(Directory.GetFileSystemEntries(folder));
    }
}
