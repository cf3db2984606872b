// The tool DescribeTypes writes into a folder which types templates get with "import Scene", for editors and
// the linter. Call it with the folder.

#include <private/qqmlmetatype_p.h>
#include <private/qqmltype_p.h>

#include <QDir>
#include <QGuiApplication>
#include <QMetaProperty>
#include <QSaveFile>
#include <set>

#include "engine/scene/Scene.h"
#include "ui/Skin.h"

namespace {

// Adds quotes but escapes nothing, so it suits identifiers and type names only.
QString Quoted(const QByteArray& text) {
  return '"' + QString::fromLatin1(text) + '"';
}

// The type without its pointer or list, as the description wants it.
QString DescribeType(QByteArray type) {
  QString marks;
  // The prefix has 17 characters and the last one is the closing bracket, so QQmlListProperty<Foo>
  // becomes Foo with isList.
  if (type.startsWith("QQmlListProperty<")) {
    type = type.sliced(17).chopped(1);
    marks += QStringLiteral("; isList: true");
  }
  // Runs after the list has been unwrapped, so a list's element type loses its star as well.
  if (type.endsWith('*')) {
    type.chop(1);
    marks += QStringLiteral("; isPointer: true");
  }
  // Both number types are described as double, the name that QML knows.
  if (type == "qreal" || type == "qlonglong") type = "double";
  return QStringLiteral("type: ") + Quoted(type) + marks;
}

QString DescribeProperty(const QMetaProperty& property) {
  return QStringLiteral("    Property { name: %1; %2%3 }\n")
      .arg(Quoted(property.name()), DescribeType(property.typeName()),
           property.isWritable() ? QString() : QStringLiteral("; isReadonly: true"));
}

QString DescribeMethod(const QMetaMethod& method) {
  const bool isSignal = method.methodType() == QMetaMethod::Signal;
  const bool isVoid = method.returnType() == QMetaType::Void;
  QString text =
      QStringLiteral("    %1 { name: %2;").arg(isSignal ? "Signal" : "Method", Quoted(method.name()));
  // A void method gets no type entry at all.
  if (!isVoid) text += ' ' + DescribeType(method.typeName()) + ';';
  for (int i = 0; i < method.parameterCount(); ++i)
    text += QStringLiteral(" Parameter { name: %1; %2 }")
                .arg(Quoted(method.parameterNames().at(i)), DescribeType(method.parameterTypeName(i)));
  return text + QStringLiteral(" }\n");
}

// Lists only the names of the keys, not their numbers.
QString DescribeEnum(const QMetaEnum& values) {
  QStringList keys;
  for (int i = 0; i < values.keyCount(); ++i) keys += Quoted(values.key(i));
  return QStringLiteral("    Enum { name: %1; values: [%2] }\n").arg(Quoted(values.name()), keys.join(", "));
}

// What a class adds to its base, and under which name templates know it.
QString Describe(const QMetaObject& type, const QQmlType& known) {
  // The type must have a base class, since its name is read here without a check. QObject itself
  // can't be described this way.
  QString text =
      QStringLiteral("  Component {\n    name: %1\n    accessSemantics: \"reference\"\n    prototype: %2\n")
          .arg(Quoted(type.className()), Quoted(type.superClass()->className()));
  // The lookup also finds an entry inherited from a base class. Its index then lies below this
  // class's own offset, and it is left out, because the prototype already brings it.
  if (const int at = type.indexOfClassInfo("DefaultProperty"); at >= type.classInfoOffset())
    text += QStringLiteral("    defaultProperty: %1\n").arg(Quoted(type.classInfo(at).value()));
  // Base classes come with an invalid QQmlType and so get no exports: templates can't name them.
  if (known.isValid()) {
    // The revision belongs to the version in the export: 1.0 is encoded as 1 * 256 + 0 = 256.
    text += QStringLiteral("    exports: [\"Scene/%1 1.0\"]\n    exportMetaObjectRevisions: [256]\n")
                .arg(known.elementName());
    if (known.isSingleton()) text += QStringLiteral("    isSingleton: true\n    isCreatable: false\n");
  }
  // This loop and the next two start at the class's own offset, because inherited members are
  // described with the base.
  for (int i = type.enumeratorOffset(); i < type.enumeratorCount(); ++i)
    text += DescribeEnum(type.enumerator(i));
  for (int i = type.propertyOffset(); i < type.propertyCount(); ++i)
    text += DescribeProperty(type.property(i));
  for (int i = type.methodOffset(); i < type.methodCount(); ++i) {
    if (type.method(i).access() != QMetaMethod::Private) text += DescribeMethod(type.method(i));
  }
  // Skin is a map, so only its content tells its properties.
  if (&type == &Skin::staticMetaObject) {
    // The type is that of the value which the key holds at this moment, so the skin must be filled
    // before the description is made.
    for (const QString& key : Skin::Instance().keys())
      text += QStringLiteral("    Property { name: \"%1\"; type: \"%2\"; isReadonly: true }\n")
                  .arg(key, Skin::Instance().value(key).typeName());
  }
  return text + QStringLiteral("  }\n");
}

QString DescribeScene() {
  QString text = QStringLiteral("import QtQuick.tooling 1.2\n\nModule {\n");
  // Holds each class described or about to be. A class registered under several names is described
  // once, under the first name met.
  std::set<const QMetaObject*> described;
  // All named types are collected before any base class is looked at. Otherwise a base that
  // templates do know could be described first without its exports, and then be skipped.
  std::vector<std::pair<const QMetaObject*, QQmlType>> ours;
  for (const QQmlType& type : QQmlMetaType::qmlTypes()) {
    if (type.module() == u"Scene" && !type.elementName().isEmpty() &&
        described.insert(type.metaObject()).second)
      ours.emplace_back(type.metaObject(), type);
  }
  for (const auto& [type, known] : ours) text += Describe(*type, known);
  // The base classes that no template names are described too, down to Qt's own.
  for (const auto& [type, known] : ours) {
    // The walk ends at the first class whose name starts with Q, at the latest at QObject. A class
    // of our own with such a name would end it too early. Bases shared by several types are walked
    // again but described once.
    for (const QMetaObject* base = type->superClass(); base->className()[0] != 'Q';
         base = base->superClass()) {
      if (described.insert(base).second) text += Describe(*base, {});
    }
  }
  return text + QStringLiteral("}\n");
}

bool Write(const QString& path, const QString& text) {
  // QSaveFile writes to a temporary file and replaces the target only in commit, so a failed run
  // leaves the former file whole.
  QSaveFile file(path);
  return file.open(QIODevice::WriteOnly) && file.write(text.toUtf8()) >= 0 && file.commit();
}

}  // namespace

int main(int argc, char** argv) {
  // Must come before the application object, which picks its platform when it is constructed. With
  // offscreen the tool runs without a display.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  const QGuiApplication application(argc, argv);
  if (argc != 2) return 2;
  const QString folder = QString::fromLocal8Bit(argv[1]);
  // Must come before DescribeScene, which sees only the types registered by then.
  RegisterUi();
  Scene::Engine();
  // Stops at the first step that fails. The exit code is 0 when both files are written, 1 when a
  // step failed and 2 for a wrong number of arguments.
  const bool isWritten =
      QDir().mkpath(folder) && Write(folder + "/Scene.qmltypes", DescribeScene()) &&
      Write(folder + "/qmldir", QStringLiteral("module Scene\ntypeinfo Scene.qmltypes\ndepends QtQuick\n"));
  return isWritten ? 0 : 1;
}
