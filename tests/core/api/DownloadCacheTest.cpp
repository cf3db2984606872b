/*
 * Downloads files into a temporary data folder and checks sharing, clean-up after failures, file
 * names and the plain file helpers beneath. An address is mapped to a path in the download folder;
 * that path identifies a running download and later serves as the stored copy, so repeated loads
 * need no server. CFileManager works within the download folder, while CIO takes the folder it is
 * given.
 */
#include <QDir>

#include "core/api/CDownloadFileManager.h"
#include "core/api/CFileManager.h"
#include "core/api/CIO.h"
#include "core/common/ImageTool.h"
#include "core/crypto/CMD5.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

using namespace CDownloadFileManager;

struct DownloadCacheTest : ServiceFixture {
  QString Url = Server.Url() + "/a.png";
};

TEST_F(DownloadCacheTest, CallsShareOneDownloadAndLaterOnesReadTheDisk) {
  Server.Reply("/a.png", {.Body = "bytes"});
  Globals::ApiSettings().DefaultHeaders.Set("SID", "mine");
  const auto first = LoadFileRawDataAsync(Url);
  // Started while the first is still running. The query does not alter the save path here, so both
  // calls wait for the same download.
  const auto second = LoadFileRawDataAsync(Url + "?x");
  EXPECT_TRUE(CheckDownloadTaskExist(GetSavePath(Url)));
  EXPECT_EQ(Await(first), "bytes");
  EXPECT_EQ(Await(second), "bytes");
  EXPECT_EQ(Await(LoadFileRawDataAsync(Url)), "bytes");
  EXPECT_EQ(Server.CountOf("/a.png"), 1);
  EXPECT_FALSE(Server.Last().Headers.contains("sid"));
}

TEST_F(DownloadCacheTest, AFailureFailsAllWhoWaitAndLeavesNothing) {
  // An error page, a body cut after two of its four bytes, a redirect to a local file, and a 304
  // without content: none may be taken for the file.
  const TestServer::Answer failures[] = {{.Status = 404, .Body = "no"},
                                         {.Body = "torn", .ClosesAfterBytes = 2},
                                         {.Status = 302, .HeaderLines = {"Location: file:///etc/hostname"}},
                                         {.Status = 304}};
  for (const auto& failure : failures) {
    Server.Handle([&](const auto&) { return failure; });
    for (const auto& load : {LoadFileRawDataAsync(Url), LoadFileRawDataAsync(Url)}) {
      EXPECT_THROW(Await(load), std::runtime_error) << failure.Status;
      EXPECT_TRUE(load.IsFailed());
    }
    EXPECT_FALSE(CheckDownloadTaskExist(GetSavePath(Url)));
    // Hidden files are listed as well, so a leftover temporary file would be noticed.
    EXPECT_EQ(QDir(Folder.Path("Downloads")).entryList(QDir::Files | QDir::Hidden), QStringList());
  }
  Server.Handle([](const auto&) { return TestServer::Answer{.Body = "at last"}; });
  EXPECT_EQ(Await(LoadFileRawDataAsync(Url)), "at last");
  AtomicFile::Write(Folder.Path("private"), "x");
  EXPECT_THROW(Await(LoadFileRawDataAsync("file://" + Folder.Path("private"))), std::runtime_error);
}

TEST_F(DownloadCacheTest, ADamagedCopyIsFetchedAnewOnce) {
  QImage picture(3, 2, QImage::Format_RGB32);
  picture.fill(Qt::red);
  // The first load drops the damaged copy, gets this page instead of a picture and fails without
  // asking again. The second load then receives the real picture.
  Server.Reply("/a.png", {.Body = "<html>"});
  Server.Reply("/a.png", {.Body = QByteArray::fromBase64(ImageTool::Texture2DToBase64(picture).toLatin1())});
  AtomicFile::Write(GetSavePath(Url), "damaged");
  EXPECT_THROW(Await(LoadTextureAsync(Url)), std::runtime_error);
  EXPECT_EQ(Server.CountOf("/a.png"), 1);
  AtomicFile::Write(GetSavePath(Url), "damaged");
  EXPECT_EQ(Await(LoadTextureAsync(Url)), picture);
}

TEST_F(DownloadCacheTest, AnAddressThatEndsInALongSignatureHasAFileToo) {
  Server.Handle([](const TestServer::Received& request) {
    return TestServer::Answer{.Body = request.Target.right(1)};
  });
  // Everything after the last dot counts as the extension, here 343 characters, more than common
  // file systems allow in a name. The two addresses differ only in their final character and must
  // still get separate files.
  const QString address = Url + "?token=head." + QString(342, u's');
  EXPECT_EQ(Await(LoadFileRawDataAsync(address + '1')), "1");
  EXPECT_EQ(Await(LoadFileRawDataAsync(address + '2')), "2");
}

TEST_F(DownloadCacheTest, NamesAreTheDigestAndTheLastExtension) {
  const QString digest = CMD5::GetMD5Hash("http://h.example/a.png");
  // The digest leaves the query out, but the extension is sought in the whole address: ?v=2.1
  // gives .1. A slash after the last dot, or nothing after it, gives no extension.
  for (const auto& [query, extension] :
       {std::pair("", ".png"), {"?x", ".png"}, {"?v=2.1", ".1"}, {"?p=a/b", ""}, {"?v=.", ""}}) {
    EXPECT_EQ(CFileManager::GetHashFileName(QString("http://h.example/a.png") + query), digest + extension);
  }
  EXPECT_EQ(CMD5::GetMD5Hash("abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(CFileManager::FileNameWithoutExtension("file:///x/a.b.png"), "a.b");
  EXPECT_EQ(CFileManager::ExtractFileName(Url), "");
}

TEST_F(DownloadCacheTest, FolderOperationsStayInsideTheDownloads) {
  // Downloads2 begins with the name of the real folder, so a bare comparison of prefixes would
  // take it for a part of Downloads.
  for (const char* name : {"Downloads/a", "Downloads/pics/b", "Downloads/pics/deep/c", "Downloads2/d"}) {
    AtomicFile::Write(Folder.Path(name), "12");
  }
  EXPECT_EQ(CFileManager::GetAbsoluteFilePath("x\\y.png"), Folder.Path("Downloads/x/y.png"));
  EXPECT_EQ(CFileManager::GetAbsoluteFilePath(Folder.Path("Downloads/a")), Folder.Path("Downloads/a"));
  for (const QString& outside :
       {QString(".."), QString("pics\\..\\..\\Downloads2"), Folder.Path("Downloads/../Downloads2")}) {
    EXPECT_THROW(CFileManager::DeleteFolder(outside), std::invalid_argument);
    EXPECT_THROW(CFileManager::ReadDirectorySize(outside), std::invalid_argument);
  }
  // This absolute path raises no exception, but it must not reach the folder either: its two bytes
  // are still there at the end.
  CFileManager::DeleteFolder(Folder.Path("Downloads2"));
  // Three files of two bytes each. Removing pics takes b and the nested c, which leaves two bytes.
  EXPECT_EQ(CFileManager::ReadDirectorySize(), 6);
  CFileManager::DeleteFolder("pics");
  EXPECT_EQ(CFileManager::ReadDirectorySize(), 2);
  CFileManager::DeleteFolder();
  EXPECT_FALSE(CFileManager::FileExist("a"));
  EXPECT_EQ(CIO::ReadDirectorySize(Folder.Path("Downloads2")), 2);
}

TEST_F(DownloadCacheTest, PlainFilesAreWrittenAppendedAndMissedQuietly) {
  const QString folder = Folder.Path("new");
  QString error;
  CIO::WriteFile(false, "é", "f", folder, error);
  CIO::WriteFile(true, "1", "f", folder, error);
  CIO::WriteFile(true, "2", "f", folder, error);
  EXPECT_EQ(error, "");
  EXPECT_EQ(CIO::ReadFileToArrayString("f", folder), QStringList({"é1", "2"}));
  // Each append ends its line: two bytes for é, then 1, a line break, 2 and another line break
  // make six.
  EXPECT_EQ(CIO::ReadFileSize("f", folder), 6);
  // The time counts steps of 100 nanoseconds from 1601. Dividing gives seconds, and the
  // subtraction moves the start to 1970.
  EXPECT_NEAR(CIO::ReadFileLastWriteTime("f", folder) / 10'000'000 - 11'644'473'600,
              QDateTime::currentSecsSinceEpoch(), 600);
  // The folder named here is the file f itself, so it cannot be created; the failure is reported
  // through error instead of an exception.
  CIO::WriteFile("x", "below", folder + "/f", error);
  EXPECT_NE(error, "");
  CIO::DeleteFile("f", folder);
  EXPECT_FALSE(CIO::ReadFileToBytes("f", folder));
  EXPECT_EQ(CIO::ReadFileLastWriteTime("f", folder), -1);
}

}  // namespace
