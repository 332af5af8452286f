/*
 * Runs DeviceStorage and OwnerOnly against a real temporary folder, made anew for each test and
 * deleted in CleanUp. The tests cover how keys become file names, what happens when the disk
 * refuses a write, and which leftovers are cleared away. Where a write fails, the value must still
 * be readable from the same storage object.
 */
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class StorageTests : SceneTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;

    protected override void CleanUp() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Any_key_is_kept_inside_the_folder_and_apart_from_the_others()
    {
        var storage = new DeviceStorage(Path.Combine(folder, "data"));
        // Keys that could clash or escape: some differ just in case, some climb out of the folder,
        // one looks like an escaped "a b", "nul" is a device name on Windows, and the two long
        // ones differ by one character.
        string[] keys =
        [
            "a", "A b", "../up", "/etc/passwd", "..", "", "ключ", "a%20b", "a b", "A B", "nul", "Nul",
            new string('x', 500), new string('x', 501),
        ];
        for (int i = 0; i < keys.Length; i++)
        {
            Assert.True(storage.Write(keys[i], [(byte)i]));
        }

        for (int i = 0; i < keys.Length; i++)
        {
            Assert.Equal([(byte)i], storage.Read(keys[i])!);
        }

        // Compared in lower case, since a file system that ignores case would merge such names.
        Assert.Equal(keys.Length, Directory.GetFiles(storage.Folder).Select(file => file.ToLowerInvariant()).Distinct().Count());
        Assert.DoesNotContain("nul", Directory.GetFiles(storage.Folder).Select(Path.GetFileName));
        Assert.Equal(["data"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName));
        storage.Delete("a");
        storage.Delete("a");
        Assert.Null(storage.Read("a"));
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_stays_as_it_was_and_the_new_one_serves_this_run()
    {
        var storage = new DeviceStorage(folder);
        // A folder standing where the file belongs makes the replacement fail on any system.
        Directory.CreateDirectory(storage.PathOf("blocked"));
        Assert.False(storage.Write("blocked", [1]));
        Assert.True(Directory.Exists(storage.PathOf("blocked")));
        // The failed write must not leave its temporary file behind either.
        Assert.Single(Directory.GetFileSystemEntries(folder));
        Assert.Equal([1], storage.Read("blocked"));
        Assert.Equal(1, storage.LengthOf("blocked"));

        Directory.Delete(storage.PathOf("blocked"));
        Assert.True(storage.Write("blocked", [2, 3]));
        Assert.Equal([2, 3], storage.Read("blocked"));
        Assert.Null(storage.Read("other"));
    }

    [Fact]
    public void What_a_killed_game_left_half_written_goes_and_what_another_one_writes_now_stays()
    {
        string[] files = [Path.Combine(folder, "a!7-1"), Path.Combine(folder, "b!8-1")];
        Array.ForEach(files, static file => File.WriteAllBytes(file, [1]));
        // Just the first file is made an hour old. The fresh one could belong to a game still
        // running, so opening the storage must spare it.
        File.SetLastWriteTimeUtc(files[0], DateTime.UtcNow.AddHours(-1));
        Assert.Null(new DeviceStorage(folder).Read("a"));
        Assert.Equal([files[1]], Directory.GetFiles(folder));
    }

    [Fact]
    public void What_is_for_the_owner_alone_is_shut_though_it_was_open()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        const UnixFileMode All = (UnixFileMode)0b111_111_111;
        string inner = Path.Combine(folder, "client");
        string file = Path.Combine(inner, "log");
        Directory.CreateDirectory(inner, All);
        File.WriteAllText(file, "");
        // Set once more because the umask can narrow the mode asked for at creation.
        File.SetUnixFileMode(file, All);
        OwnerOnly.CreateFolder(inner);
        OwnerOnly.CreateFile(file).Dispose();
        Assert.Equal(((UnixFileMode)0b111_000_000, (UnixFileMode)0b111_000_000), (File.GetUnixFileMode(inner), File.GetUnixFileMode(file)));
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_done_without()
    {
        // A plain file takes the folder's place, so nothing can be stored on disk and memory has
        // to serve.
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "in the way");
        var storage = new DeviceStorage(file);
        Assert.Null(storage.Read("a"));
        Assert.False(storage.Write("a", [1]));
        Assert.True(storage.Has("a"));
        Assert.Equal([1], storage.Read("a"));
        storage.Delete("a");
        Assert.False(storage.Has("a"));
        Assert.Equal("in the way", File.ReadAllText(file));
    }
}
